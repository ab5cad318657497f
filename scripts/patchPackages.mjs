// Mends installed packages where nothing else helps. npm runs it after each installation.
import { readFileSync, writeFileSync } from 'node:fs'

const kWebView = 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview'

const kPatches = [
  {
    // Any page could open the dialer by itself. Other pages and its own files are asked about (`WebPage.tsx`).
    file: `${kWebView}/RNCWebViewClient.java`,
    from: `WebResourceRequest request) {
        final String url = request.getUrl().toString();
`,
    to: `WebResourceRequest request) {
        final String url = request.getUrl().toString();
        if (!request.hasGesture() && !url.matches("(https?|blob):.*")) return true;
`,
  },
  {
    // The same, in a window that one press has opened.
    file: `${kWebView}/RNCWebChromeClient.java`,
    from: `shouldOverrideUrlLoading (WebView subview, String url) {
`,
    to: `shouldOverrideUrlLoading (WebView subview, android.webkit.WebResourceRequest request) {
                final String url = request.getUrl().toString();
                if (!request.hasGesture() && !url.matches("(https?|blob):.*")) return true;
`,
  },
  {
    // A frame that a page fills by itself was taken for a file to be saved. Only the page itself can bring one.
    file: `${kWebView}/RNCWebViewClient.java`,
    from: `        return this.shouldOverrideUrlLoading(view, url);
`,
    to: `        if (!request.isForMainFrame() && url.startsWith("blob:")) return false;
        return this.shouldOverrideUrlLoading(view, url);
`,
  },
  {
    // Any page could save files by itself, under any name, but none that it had made. Now the app hears of each file
    // (`WebPage.tsx`), and also what is in the latter: only their page can read them.
    file: `${kWebView}/RNCWebViewManagerImpl.kt`,
    from: `        return RNCWebViewWrapper(context, webView)
`,
    to: `        webView.setDownloadListener { url, userAgent, contentDisposition, mimetype, _ ->
            val isSent = url.startsWith("http")
            val name = URLUtil.guessFileName(if (isSent) url else "", contentDisposition, mimetype)
            val file = JSONObject()
                .put("name", name.replace(invalidCharRegex, "_"))
                .put("type", mimetype)
                .put("userAgent", userAgent)
            fun tell(key: String, value: Any?) {
                webView.onMessage(file.put(key, value).toString(), "phone:file")
            }
            if (isSent) {
                tell("url", url)
            } else {
                webView.evaluateJavascript(
                    """(function () {
                        var request = new XMLHttpRequest()
                        request.open('GET', \${JSONObject.quote(url)}, false)
                        request.overrideMimeType('text/plain; charset=x-user-defined')
                        request.send()
                        return btoa(request.responseText.replace(/[^]/g, function (letter) {
                            return String.fromCharCode(letter.charCodeAt(0) & 255)
                        }))
                    })()"""
                ) { answer -> tell("content", org.json.JSONTokener(answer).nextValue()) }
            }
        }
        return RNCWebViewWrapper(context, webView)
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
    // In development React ends each effect once and begins it again. That took every sheet and alert out of the page.
    file: 'react-native-web/dist/exports/Modal/ModalPortal.js',
    from: `    if (canUseDOM) {
      return () => {
        if (document.body && elementRef.current) {
          document.body.removeChild(elementRef.current);
          elementRef.current = null;
        }
      };
    }`,
    to: `    var element = elementRef.current;
    if (element) {
      if (!element.isConnected) document.body.appendChild(element);
      return () => document.body.removeChild(element);
    }`,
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
  {
    // A file field that wants the camera alone did nothing, and never again, while the app was not allowed to use it.
    file: `${kWebView}/RNCWebChromeClient.java`,
    from: `        return this.mWebView.getThemedReactContext().getNativeModule(RNCWebViewModule.class).startPhotoPickerIntent(`,
    to: `        if (fileChooserParams.isCaptureEnabled() && ContextCompat.checkSelfPermission(
                this.mWebView.getThemedReactContext(), Manifest.permission.CAMERA) != PackageManager.PERMISSION_GRANTED) {
            final String[] camera = {Manifest.permission.CAMERA};
            getPermissionAwareActivity().requestPermissions(camera, COMMON_PERMISSION_REQUEST, (code, names, answers) -> {
                if (answers.length > 0 && answers[0] == PackageManager.PERMISSION_GRANTED) {
                    onShowFileChooser(webView, filePathCallback, fileChooserParams);
                } else {
                    filePathCallback.onReceiveValue(null);
                    mWebView.onMessage("", "phone:camera");
                }
                return true;
            });
            return true;
        }
        return this.mWebView.getThemedReactContext().getNativeModule(RNCWebViewModule.class).startPhotoPickerIntent(`,
  },
  {
    // The same, where the phone has no program for that, or the field wants a video. Then any file can be chosen.
    file: `${kWebView}/RNCWebViewModuleImpl.java`,
    from: 'if (isCaptureEnabled) {',
    to: 'if (isCaptureEnabled && photoIntent != null && photoIntent.resolveActivity(activity.getPackageManager()) != null) {',
  },
  {
    // Android tells a window that begins anew of its link before it shows it. The link service knew no window then, and
    // the app closed. As the window's own, the link is read when it is shown.
    file: '@config-plugins/react-native-branch/android/src/main/java/expo/modules/adapters/branch/BranchReactActivityLifecycleListener.kt',
    from: `(activityContext: Context) : ReactActivityLifecycleListener {
    override fun onResume(activity: Activity) {
        RNBranchModule.initSession(activity.getIntent().getData(), activity);
    }

    override fun onNewIntent(intent: Intent?): Boolean {
        if (intent != null) {
            RNBranchModule.onNewIntent(intent);
`,
    to: `(private val activityContext: Context) : ReactActivityLifecycleListener {
    private var wasShown = false

    override fun onResume(activity: Activity) {
        wasShown = true
        RNBranchModule.initSession(activity.getIntent().getData(), activity);
    }

    override fun onNewIntent(intent: Intent?): Boolean {
        if (intent != null && !wasShown) {
            (activityContext as Activity).intent = intent
        } else if (intent != null) {
            RNBranchModule.onNewIntent(intent);
`,
  },
]

for (const { file, from, to } of kPatches) {
  const path = new URL(`../node_modules/${file}`, import.meta.url)
  const code = readFileSync(path, 'utf8')
  if (code.includes(to)) continue
  if (!code.includes(from)) throw new Error(`${file} has changed: see whether it still needs its patch`)
  writeFileSync(path, code.replace(from, to))
}
