module.exports = () => globalThis.stopSandboxes()
