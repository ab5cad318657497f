// Mends installed packages where nothing else helps. npm runs it after each installation.
import { readFileSync, writeFileSync } from 'node:fs'

const kWebView = 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview'

const kPatches = [
  {
    // Any page could open the dialer by itself.
    file: `${kWebView}/RNCWebViewClient.java`,
    from: `WebResourceRequest request) {
        final String url = request.getUrl().toString();
`,
    to: `WebResourceRequest request) {
        final String url = request.getUrl().toString();
        if (!request.hasGesture() && !url.startsWith("http")) return true;
`,
  },
  {
    // Any page could save files by itself, under any name.
    file: `${kWebView}/RNCWebViewManagerImpl.kt`,
    from: `            module.setDownloadRequest(request)
            if (module.grantFileDownloaderPermissions(
                    getDownloadingMessageOrDefault(),
                    getLackPermissionToDownloadMessageOrDefault()
                )
            ) {
                module.downloadFile(
                    getDownloadingMessageOrDefault()
                )
            }
`,
    to: `            val activity = webView.themedReactContext.currentActivity
            if (activity == null || activity.isFinishing) return@DownloadListener
            android.app.AlertDialog.Builder(activity)
                .setTitle("Save this file?")
                .setMessage(fileName)
                .setNegativeButton(android.R.string.cancel, null)
                .setPositiveButton(android.R.string.ok) { _, _ ->
                    module.setDownloadRequest(request)
                    if (module.grantFileDownloaderPermissions(
                            getDownloadingMessageOrDefault(),
                            getLackPermissionToDownloadMessageOrDefault()
                        )
                    ) {
                        module.downloadFile(getDownloadingMessageOrDefault())
                    }
                }
                .show()
`,
  },
  {
    // A browser takes the focus from a control with this attribute, and Enter presses another one. What ignores presses
    // for now is marked for screen readers, which is enough.
    file: 'react-native-web/dist/modules/createDOMProps/index.js',
    from: 'domProps.disabled = true;',
    to: 'delete domProps.disabled;',
  },
  {
    // It lets every page use the camera, unasked, once the app itself may.
    file: `${kWebView}/RNCWebChromeClient.java`,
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
