// Generates the native projects in a copy of the repository, without keys and with dummy keys,
// and checks that each SDK is in them only when its keys are set, and what every build needs.
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { allSdks } from '../scripts/nativeSdks.js';

const DUMMY_KEYS = {
  ...Object.fromEntries(allSdks.flatMap((sdk) => sdk.keys).map((key) => [key, 'dummy'])),
  GOOGLE_SERVICES_JSON: './.ci/dummy/google-services.json',
  GOOGLE_SERVICES_PLIST: './.ci/dummy/GoogleService-Info.plist',
  GOOGLE_IOS_CLIENT_ID: '000000000000-dummy.apps.googleusercontent.com',
  FACEBOOK_APP_ID: '000000000000000',
  FRESHCHAT_APP_ID: '00000000-0000-0000-0000-000000000000',
  FRESHCHAT_APP_KEY: '00000000-0000-0000-0000-000000000000',
  DYNAMIC_LINK: 'https://link.example.com/',
  UPDATES_URL: 'https://updates.example.com/manifest',
};
const SETTINGS = Object.entries(DUMMY_KEYS).map((pair) => pair.join('='));
for (const key of Object.keys(DUMMY_KEYS)) delete process.env[key];

/** What the keys put into the generated files. */
const TRACES = [
  ['android/app/build.gradle', 'com.google.gms.google-services'],
  ['android/app/src/main/AndroidManifest.xml', 'com.facebook.sdk.ApplicationId'],
  [
    'android/app/src/main/AndroidManifest.xml',
    'facebook.sdk.AutoInitEnabled" android:value="false',
  ],
  ['android/app/src/main/AndroidManifest.xml', 'link.example.com'],
  ['android/app/src/main/AndroidManifest.xml', DUMMY_KEYS.UPDATES_URL],
  ['android/app/src/main/AndroidManifest.xml', '@xml/freshchat_file_provider_paths'],
  ['android/app/src/main/res/values/strings.xml', 'freshchat_file_provider_authority'],
  ['android/app/src/main/java/com/example/nolu/MainApplication.kt', 'MoEInitializer'],
  ['ios/Nolu/Info.plist', '<key>WorkspaceId</key>'],
  ['ios/Nolu/AppDelegate.swift', 'FirebaseApp.configure'],
  ['ios/Podfile', '$RNFirebaseAnalyticsWithoutAdIdSupport = true'],
  ['ios/Podfile', '$StripeDisableSPM = true'],
  ['ios/Nolu/Info.plist', 'com.googleusercontent.apps.000000000000-dummy'],
  ['ios/Nolu/Nolu.entitlements', 'com.apple.developer.applesignin'],
  ['ios/Nolu/Nolu.entitlements', 'aps-environment'],
  ['ios/Nolu/Info.plist', 'NSMicrophoneUsageDescription'],
];

const BLOCKED = 'tools:node="remove"';
/** What every build has. */
const ALWAYS = [
  ['android/app/src/main/AndroidManifest.xml', 'xmlns:tools="http://schemas.android.com/tools"'],
  ['android/app/src/main/java/com/example/nolu/MainActivity.kt', 'RecentsScreenshotEnabled(false)'],
  ['android/app/src/main/java/com/example/nolu/MainActivity.kt', 'setIntent(intent)'],
  ['android/app/src/main/java/com/example/nolu/MainApplication.kt', 'pingInterval'],
  ['android/app/src/main/AndroidManifest.xml', `permission.SYSTEM_ALERT_WINDOW" ${BLOCKED}`],
  ['android/app/src/main/AndroidManifest.xml', `permission.AD_ID" ${BLOCKED}`],
  ['ios/Nolu/Info.plist', 'NSPhotoLibraryAddUsageDescription'],
  ['android/app/src/main/AndroidManifest.xml', 'android:allowBackup="false"'],
  ['ios/Nolu/AppDelegate.swift', 'URLSessionConfiguration.ephemeral'],
  ['ios/Nolu/Info.plist', '<key>ITSAppUsesNonExemptEncryption</key>\n    <false/>'],
];

function check(copy, hasKeys) {
  const npx = (...args) => execFileSync('npx', args, { cwd: copy, encoding: 'utf8' });
  const read = (file) => readFileSync(join(copy, file), 'utf8');

  // Android Studio gets the keys only from this file.
  if (hasKeys) writeFileSync(join(copy, '.env'), SETTINGS.join('\n'));
  npx('expo', 'prebuild', '--no-install');
  for (const [file, trace] of TRACES) {
    assert.equal(read(file).includes(trace), hasKeys, `${trace} in ${file}`);
  }

  for (const [file, trace] of ALWAYS) assert(read(file).includes(trace), `${trace} in ${file}`);
  // Only then does the app's value win when Android merges the manifests of its libraries.
  const replaces = /<application [^>]*:supportsRtl="false"[^>]* tools:replace="[^"]*:supportsRtl\b/;
  assert(replaces.test(read('android/app/src/main/AndroidManifest.xml')), 'supportsRtl wins');

  const linked = ['android', 'ios'].flatMap((platform) => {
    const config = npx('expo-modules-autolinking', 'react-native-config', '-j', '-p', platform);
    return Object.keys(JSON.parse(config).dependencies);
  });
  for (const name of allSdks.flatMap((sdk) => sdk.packages)) {
    assert.equal(read('ios/Podfile').includes(`"${name}"`), !hasKeys, `Podfile excludes ${name}`);
    // Expo's own packages have no React Native module to link, and one SDK is left to its customers.
    const canLink = !name.startsWith('expo-') && existsSync(join('node_modules', name));
    if (canLink) assert.equal(linked.includes(name), hasKeys, `${name} linked`);
  }
}

// Firebase takes a setting about advertising that isn't named for her consent.
const readJson = (file) => JSON.parse(readFileSync(file, 'utf8'));
const schema = readJson('node_modules/@react-native-firebase/app/firebase-schema.json');
const settings = readJson('firebase.json')['react-native'];
for (const name in schema.properties['react-native'].properties) {
  if (/_ad(id)?_/.test(name)) assert.equal(settings[name], false, `${name} in firebase.json`);
}

const files = execFileSync('git', ['ls-files', '-z'], { encoding: 'utf8' }).split('\0');

for (const hasKeys of [false, true]) {
  console.log(`Generating the native projects ${hasKeys ? 'with dummy' : 'without'} keys...`);
  const copy = mkdtempSync(join(tmpdir(), 'nolu-'));
  try {
    for (const file of files.filter(Boolean)) cpSync(file, join(copy, file));
    symlinkSync(resolve('node_modules'), join(copy, 'node_modules'));
    check(copy, hasKeys);
  } finally {
    rmSync(copy, { recursive: true });
  }
}
