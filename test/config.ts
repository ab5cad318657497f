import { sandboxConfig } from '../sandbox/config'
import { sandboxPort } from './ports'

// The keys that a build would bring along: each worker talks to a sandbox of its own.
const mockConfig = sandboxConfig(sandboxPort())
jest.mock('@/platform/nativeConfig', () => ({ nativeConfig: mockConfig }))

for (const [name, value] of Object.entries((globalThis as any).nodeNetwork)) {
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true })
}
