// Mends installed packages where nothing else helps. npm runs it after each installation.
import { readFileSync, writeFileSync } from 'node:fs'

const kPatches = [
  {
    // It lets every page use the camera, unasked, once the app itself may.
    file: 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
    from: 'public void onPermissionRequest(final PermissionRequest request) {',
    to: `public void onPermissionRequest(final PermissionRequest request) {
        request.deny();
    }

    private void askForPermission(final PermissionRequest request) {`,
  },
]

for (const { file, from, to } of kPatches) {
  const path = new URL(`../node_modules/${file}`, import.meta.url)
  const code = readFileSync(path, 'utf8')
  if (code.includes(to)) continue
  if (!code.includes(from)) throw new Error(`${file} has changed: see whether it still needs its patch`)
  writeFileSync(path, code.replace(from, to))
}
