// No toolchain is needed to generate the Android project. This reads it for what a build and a start depend on.
import { execFileSync } from 'node:child_process'
import {
  cpSync,
  existsSync,
  globSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import example from '../corvane.config.example.json'
import manifest from '../package.json'
import { sandboxConfig } from '../sandbox/config'
import { kMissingInHermes } from '../test/hermes'

const root = join(__dirname, '..')
const folders: string[] = []
afterAll(() => {
  for (const folder of folders) rmSync(folder, { recursive: true })
})

const run = (folder: string, command: string, ...args: string[]) =>
  execFileSync(join(root, 'node_modules/.bin', command), args, {
    cwd: folder,
    env: { ...process.env, CI: '1', CORVANE_CONFIG: 'keys.json' },
    encoding: 'utf8',
  })

function generate(keys: object) {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-android-'))
  folders.push(folder)
  const files = [
    'package.json',
    'app.config.js',
    'corvane.config.example.json',
    'react-native.config.js',
    'plugins',
    'src/config',
  ]
  for (const name of files) cpSync(join(root, name), join(folder, name), { recursive: true })
  for (const name of ['node_modules', 'assets']) symlinkSync(join(root, name), join(folder, name))
  writeFileSync(join(folder, 'keys.json'), JSON.stringify(keys))
  writeFileSync(join(folder, 'sender.json'), '{ "project_info": {} }')
  run(folder, 'expo', 'prebuild', '--platform', 'android', '--no-install')
  const read = (path: string) => readFileSync(join(folder, 'android', path), 'utf8')
  return { folder, read, manifest: read('app/src/main/AndroidManifest.xml') }
}

const kTime = 180_000

describe('with the keys of a shop', () => {
  let project: ReturnType<typeof generate>
  beforeAll(() => {
    project = generate({
      ...example,
      SHOPIFY_ACCESS_TOKEN: 'store-token',
      BRANCH_KEY: 'key_live_links',
      BRANCH_LINK_DOMAIN: 'go.shop.test',
      FACEBOOK_APP_ID: '1234',
      FACEBOOK_CLIENT_TOKEN: 'social-token',
      SENTRY_DSN: 'https://key@crash.test/1',
      GOOGLE_SERVICES_FILE: 'sender.json',
      SERVER_SECRET: 'not for the app',
    })
  }, kTime)

  test.each([
    ['io.branch.sdk.BranchKey', 'key_live_links'],
    ['com.facebook.sdk.ApplicationId', 'fb1234'],
    ['com.facebook.sdk.ClientToken', 'social-token'],
    ['io.sentry.dsn', 'https://key@crash.test/1'],
    ['io.sentry.auto-init', 'true'],
    // The same as in the script's own reports
    ['io.sentry.release', `${manifest.name}@${manifest.version}`],
    ['io.sentry.dist', String(manifest.buildNumber)],
    ['com.facebook.sdk.AutoInitEnabled', 'false'],
    ['com.facebook.sdk.AutoLogAppEventsEnabled', 'false'],
    ['com.facebook.sdk.AdvertiserIDCollectionEnabled', 'false'],
    ['com.urbanairship.reactnative.ALLOW_HEADLESS_JS_TASK_BEFORE_MODULE', 'false'],
  ])('%s is in the manifest', (name, value) => {
    expect(project.manifest).toContain(`android:name="${name}" android:value="${value}"`)
  })

  test('of the keys only those that the app knows are packed into it', () => {
    const packed = JSON.parse(
      run(project.folder, 'node', '-p', 'JSON.stringify(require("./app.config.js").extra.corvane)'),
    )
    expect(packed).toMatchObject({ BRANCH_KEY: 'key_live_links' })
    expect(Object.keys({ ...example, ...packed })).toEqual(Object.keys(example))
    expect(packed).not.toHaveProperty('GOOGLE_SERVICES_FILE')
  })

  test('libraries find what older versions of Gradle and the Android plugin gave them', () => {
    const gradle = project.read('build.gradle')
    expect(gradle).toContain('ext.compileSdk = ext.compileSdkVersion')
    expect(gradle).toContain('android.buildFeatures.buildConfig = true')
    expect(gradle).toContain('ext.destinationDir = task.destinationDirectory')
    expect(gradle).toMatch(/force\(\s*'[\w.:-]+:sdk-bom:[\d.]+',\s*'[\w.:-]+:facebook-android-sdk:[\d.]+'/)
    // They are set where the versions are known.
    expect(gradle.indexOf('ext.compileSdk =')).toBeGreaterThan(gradle.indexOf('"expo-root-project"'))
  })

  test('the app knows the versions of what libraries hand on to it without one', () => {
    const handedOn = linkedGradleFiles().flatMap(
      (text) => text.match(/(?<=\bapi ["'])[\w.-]+(?=:[\w.-]+["'])/g) ?? [],
    )
    expect(handedOn).not.toEqual([])
    for (const group of handedOn) {
      expect(project.read('app/build.gradle')).toMatch(
        new RegExp(`implementation platform\\('${group}:[\\w-]+:[\\d.]+'\\)`),
      )
    }
  })

  test('shrinking a release has the memory that it takes, and no phone gets an app that cannot start there', () => {
    const properties = project.read('gradle.properties').split('\n')
    expect(properties).toContain('org.gradle.jvmargs=-Xmx4096m -XX:MaxMetaspaceSize=1024m')
    expect(properties).toContain('android.minSdkVersion=26')
    expect(properties).toContain('android.r8.strictFullModeForKeepRules=false')
  })

  test('no change of the phone’s settings begins the app anew, or mirrors it', () => {
    const [, changes = ''] = project.manifest.match(/android:configChanges="(.*?)"/) ?? []
    expect(changes.split('|')).toEqual(
      expect.arrayContaining(
        'fontScale fontWeightAdjustment density locale layoutDirection screenSize uiMode'.split(' '),
      ),
    )
    expect(project.manifest).toContain('android:supportsRtl="false"')
  })

  test('what the manifest says in place of libraries, it does say', () => {
    const [application = ''] = project.manifest.match(/<application .*?>/) ?? []
    const [, replaced = ''] = application.match(/tools:replace="(.*?)"/) ?? []
    expect(replaced).toContain('android:allowBackup')
    for (const name of replaced.split(',')) expect(application).toContain(` ${name}="`)
  })

  test('push has its sender and its picture, and the pay-later SDK its repository', () => {
    expect(
      existsSync(join(project.folder, 'android/app/src/main/res/drawable-xxxhdpi/ic_notification.png')),
    ).toBe(true)
    expect(project.read('app/google-services.json')).toContain('project_info')
    expect(project.read('app/build.gradle')).toContain('com.google.gms.google-services')
    expect(project.read('build.gradle')).toContain('https://x.klarnacdn.net/mobile-sdk/')
  })

  test('the link service waits until the script has told it whom it may recognize', () => {
    const settings = project.read('app/src/main/assets/branch.json')
    expect(JSON.parse(settings)).toEqual({ deferInitForPluginRuntime: true })
  })

  test('it asks only for permissions that it uses', () => {
    const asked = project.manifest.match(/(?<=android\.permission\.)\w+(?![^>]*tools:node="remove")(?=")/g)
    expect(asked).toEqual([
      'CAMERA',
      'INTERNET',
      'READ_EXTERNAL_STORAGE',
      'VIBRATE',
      'WRITE_EXTERNAL_STORAGE',
    ])
  })

  test('it is opened by its scheme and the link domains that are set, and sees the apps that it opens', () => {
    const [queries = '', application = ''] = project.manifest.split('</queries>')
    expect(application.match(/<data [^>]*>/g)).toEqual([
      '<data android:scheme="corvane"/>',
      '<data android:scheme="https" android:host="go.shop.test"/>',
    ])
    for (const seen of ['"https"', '"mailto"', '"instagram"', 'katana.provider'])
      expect(queries).toContain(seen)
  })

  test('tokens stay out of backups, and the status bar’s icons are dark', () => {
    expect(project.manifest).toContain('android:fullBackupContent="@xml/secure_store_backup_rules"')
    expect(project.manifest).toContain(
      'android:dataExtractionRules="@xml/secure_store_data_extraction_rules"',
    )
    expect(project.read('app/src/main/res/values/styles.xml')).toContain(
      '"android:windowLightStatusBar">true',
    )
  })

  test('only the debug build is signed with the debug key', () => {
    const gradle = project.read('app/build.gradle')
    expect(gradle.match(/\w+(?= \{[^{}]*signingConfig signingConfigs\.debug)/g)).toEqual(['debug'])
    expect(gradle).toContain('buildTypes.release.signingConfig = signingConfigs.release')
  })
})

test(
  'with the sandbox’s keys it needs no file of a shop',
  () => {
    const { manifest, read } = generate(sandboxConfig(8080))
    expect(read('app/build.gradle')).not.toContain('google-services')
    expect(manifest).not.toMatch(/autoVerify|io\.sentry/)
  },
  kTime,
)

const autolinking = (command: string) =>
  JSON.parse(run(root, 'expo-modules-autolinking', command, '--platform', 'android', '--json'))

const linkedGradleFiles = () =>
  Object.values<any>(autolinking('react-native-config').dependencies).flatMap(({ platforms }) => {
    const folder = platforms.android.sourceDir
    return globSync('build.gradle*', { cwd: folder }).map((file) => readFileSync(join(folder, file), 'utf8'))
  })

describe('the linked packages', () => {
  let packages: Record<string, any>
  beforeAll(() => {
    packages = autolinking('react-native-config').dependencies
  }, kTime)

  test('are these, and none that serves iOS alone', () => {
    expect(Object.keys(packages).sort()).toEqual([
      '@adobe/react-native-aepcore',
      '@adobe/react-native-aepedge',
      '@adobe/react-native-aepedgebridge',
      '@adobe/react-native-aepedgeconsent',
      '@adobe/react-native-aepedgeidentity',
      '@react-native-async-storage/async-storage',
      '@sentry/react-native',
      '@ua/react-native-airship',
      'expo',
      'react-native-branch',
      'react-native-fbsdk-next',
      'react-native-gesture-handler',
      'react-native-klarna-inapp-sdk',
      'react-native-onetrust-cmp',
      'react-native-reanimated',
      'react-native-safe-area-context',
      'react-native-screens',
      'react-native-webview',
      'react-native-worklets',
    ])
  })

  test('leave no native version open that is not pinned', () => {
    const open = linkedGradleFiles().flatMap(
      (text) => text.match(/[\w.:-]*(\d\.\+|:\+|\[\d[\d.]*,[^'"]*\)|latest\.\w+)/g) ?? [],
    )
    // React Native pins its own, and `plugins/androidGradle.js` the others.
    expect([...new Set(open)].sort()).toEqual([
      '18.+',
      'com.adobe.marketing.mobile:sdk-bom:3.+',
      'com.adobe.marketing.mobile:sdk-bom:[3.8.0,4.0.0)',
      'com.facebook.react:react-native:+',
    ])
  })
})

test(
  'the link service is started with the application, and web pages have the modules of our own',
  () => {
    const modules = JSON.stringify(autolinking('resolve').modules)
    // This package's listeners start it, and let it hear of each link; linking it is all that it needs.
    expect(modules).toContain('expo.modules.adapters.branch.BranchPackage')
    expect(modules).toContain('com.corvane.webstorage.WebStorageModule')
    expect(modules).toContain('com.corvane.pagefiles.PageFilesModule')
  },
  kTime,
)

const kWebView = 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview'
const kLinks = '@config-plugins/react-native-branch/android/src/main/java/expo/modules/adapters/branch'
const kPressedAlone =
  /if \(!request\.hasGesture\(\) && !url\.matches\("\(https\?\|blob\):\.\*"\)\) return true;/

test.each([
  [
    'no page uses the camera by itself',
    `${kWebView}/RNCWebChromeClient.java`,
    /onPermissionRequest\(final PermissionRequest request\) \{\s*request\.deny\(\);\s*\}/,
  ],
  ['no page opens the dialer by itself', `${kWebView}/RNCWebViewClient.java`, kPressedAlone],
  ['no window of a page does', `${kWebView}/RNCWebChromeClient.java`, kPressedAlone],
  [
    'no page saves a file by itself',
    `${kWebView}/RNCWebViewManagerImpl.kt`,
    /setDownloadListener \{(?![\s\S]*\bdownloadFile\()[\s\S]*"phone:file"/,
  ],
  [
    'no frame of a page brings a file',
    `${kWebView}/RNCWebViewClient.java`,
    /if \(!request\.isForMainFrame\(\) && url\.startsWith\("blob:"\)\) return false;\s*return this\./,
  ],
  [
    'a page’s field for photos asks for the camera, and gets an answer',
    `${kWebView}/RNCWebChromeClient.java`,
    /isCaptureEnabled\(\) && [\s\S]*requestPermissions\(camera, [\s\S]*onReceiveValue\(null\)/,
  ],
  [
    'a link that comes before the app’s window is shown opens it',
    `${kLinks}/BranchReactActivityLifecycleListener.kt`,
    /if \(intent != null && !wasShown\) \{\s*\(activityContext as Activity\)\.intent = intent/,
  ],
])('the installed libraries are mended: %s', (_, file, mended) => {
  expect(readFileSync(join(root, 'node_modules', file), 'utf8')).toMatch(mended)
})

test('the app uses nothing that its script engine lacks', () => {
  const names = kMissingInHermes.map((path) => path.replace(/.*\.prototype/, '').replaceAll('.', '\\.'))
  const pattern = new RegExp(`(${names.join('|')})\\b`)
  const users = globSync('src/**/*.{ts,tsx}', { cwd: root }).filter(
    (file) => !/\.(test|web)\./.test(file) && pattern.test(readFileSync(join(root, file), 'utf8')),
  )
  expect(users).toEqual([])
})
