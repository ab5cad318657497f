const {
  AndroidConfig,
  withAppBuildGradle,
  withGradleProperties,
  withProjectBuildGradle,
} = require('expo/config-plugins')

const kPayLaterRepository = `
// The pay-later SDK is published in its maker's repository alone.
allprojects {
  repositories {
    maven {
      url 'https://x.klarnacdn.net/mobile-sdk/'
      content { includeGroupByRegex 'com\\\\.klarna.*' }
    }
  }
}
`

const kLibrarySettings = `
// Some libraries are older than Gradle 9 and the Android plugin 9, or look for a version under another name.
ext.compileSdk = ext.compileSdkVersion
subprojects { library ->
  library.plugins.withId('com.android.library') {
    library.android.buildFeatures.buildConfig = true
  }
  library.tasks.withType(JavaCompile).configureEach { task ->
    task.ext.destinationDir = task.destinationDirectory
  }
}
`

const kAnalyticsVersions = 'com.adobe.marketing.mobile:sdk-bom:3.16.0'

const kPinnedVersions = `
// Their libraries would take whatever is the newest on the day of the build.
// The social SDK 18.0.3 ended the app on Android 11 and older when it logged an event.
allprojects {
  configurations.configureEach {
    resolutionStrategy.force(
      '${kAnalyticsVersions}',
      'com.facebook.android:facebook-android-sdk:18.3.0'
    )
  }
}
`

const kVersionsOfApp = `
// The analytics libraries hand their artifacts on to the app, but not the list that says which versions these have.
dependencies {
    implementation platform('${kAnalyticsVersions}')
}
`

// Read when Gradle runs, so that no password is written into the project or the app.
const kReleaseSigning = `
// A release is signed with the shop's own key, or not at all: never with the debug key.
def signingSetting = { name -> findProperty(name) ?: System.getenv(name) }
android {
    if (signingSetting('CORVANE_KEYSTORE_FILE')) {
        signingConfigs {
            release {
                storeFile file(signingSetting('CORVANE_KEYSTORE_FILE'))
                storePassword signingSetting('CORVANE_KEYSTORE_PASSWORD')
                keyAlias signingSetting('CORVANE_KEY_ALIAS')
                keyPassword signingSetting('CORVANE_KEY_PASSWORD')
            }
        }
        buildTypes.release.signingConfig = signingConfigs.release
    }
}
`

const kDebugKeyOfRelease = /(release \{[^}]*?)\n\s*signingConfig signingConfigs\.debug/

/** Changes a Gradle file once, however often the project is generated over itself. */
const append =
  (block, change = (text) => text) =>
  (result) => {
    const { contents } = result.modResults
    if (!contents.includes(block)) result.modResults.contents = change(contents) + block
    return result
  }

const kProperties = {
  // Shrinking the code of this many libraries takes more than the 2 GB that a new project gives it.
  'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
  // Expo's modules name a class that Android has from version 8 on, and would end each start on an older one.
  'android.minSdkVersion': '26',
  // Else R8 removes constructors that only reflection calls, also from SDKs whose code nobody can read.
  'android.r8.strictFullModeForKeepRules': 'false',
}

function setProperties(result) {
  for (const [name, value] of Object.entries(kProperties)) {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(result.modResults, name, value)
  }
  return result
}

module.exports = (config) => {
  const withLibraries = withProjectBuildGradle(config, append(kPayLaterRepository + kLibrarySettings))
  const withVersions = withProjectBuildGradle(withLibraries, append(kPinnedVersions))
  const withAppVersions = withAppBuildGradle(withVersions, append(kVersionsOfApp))
  const withSigning = withAppBuildGradle(
    withAppVersions,
    append(kReleaseSigning, (text) => text.replace(kDebugKeyOfRelease, '$1')),
  )
  return withGradleProperties(withSigning, setProperties)
}
