import { existsSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import edition from './config/edition';

const { build, colour } = edition;
const name = edition.record.appName;
const images = `./config/editions/${edition.name}/images`;

// The files of the cloud project are secrets of whoever builds for a store. Without them the app runs without
// analytics and crash reports.
const google = { android: './google-services.json', ios: './GoogleService-Info.plist' };
const hasCloud = existsSync(google.android) && existsSync(google.ios);
const [version = '', number = '1'] = build.version.split('+');

/** Beside the toolkit's prebuilt parts they do not build as frameworks. They are part of every build. */
const cloudPods = ['RNFBApp', 'RNFBAnalytics', 'RNFBCrashlytics', 'RNFBMessaging'];

const cloudPlugins: NonNullable<ExpoConfig['plugins']> = [
  './tools/withFirebaseStart',
  '@react-native-firebase/app',
  '@react-native-firebase/crashlytics',
  ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
];

/** What reaches the scheme or the cloud service, in Apple's words: `docs/traces.md` in ours. */
const collected = [
  ...['Name', 'EmailAddress', 'PhoneNumber', 'PhysicalAddress', 'UserID', 'Health', 'Fitness', 'PaymentInfo'],
  ...['PhotosorVideos', 'CustomerSupport', 'ProductInteraction', 'CrashData'],
  // Of somebody who joins the family the scheme asks for race and disabilities.
  ...['DeviceID', 'SensitiveInfo'],
];
/** What usage events tell of these. */
const measured = ['UserID', 'ProductInteraction'];

const config: ExpoConfig = {
  name,
  slug: 'kelo-member-app',
  scheme: 'kelo',
  version,
  icon: `${images}/icon.png`,
  ios: {
    bundleIdentifier: build.applicationId,
    buildNumber: number,
    supportsTablet: true,
    // "Save Image", in the view that shares a picture, would end the app without it.
    infoPlist: { NSPhotoLibraryAddUsageDescription: 'Save a picture that you share to your photos' },
    googleServicesFile: hasCloud ? google.ios : undefined,
    // The app encrypts only by what the phone brings.
    config: { usesNonExemptEncryption: false },
    privacyManifests: {
      NSPrivacyTracking: false,
      NSPrivacyCollectedDataTypes: collected.map((type) => ({
        NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
        NSPrivacyCollectedDataTypeLinked: true,
        NSPrivacyCollectedDataTypeTracking: false,
        NSPrivacyCollectedDataTypePurposes: ['AppFunctionality', ...(measured.includes(type) ? ['Analytics'] : [])].map(
          (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
        ),
      })),
    },
  },
  android: {
    package: build.applicationId,
    versionCode: Number(number),
    adaptiveIcon: { foregroundImage: `${images}/icon_foreground.png`, backgroundColor: colour },
    // Health and money do not belong into the phone maker's backup.
    allowBackup: false,
    permissions: [
      // A medicine reminder has to come on the minute.
      'android.permission.SCHEDULE_EXACT_ALARM',
      // Without it a web view gives a video consultation no sound.
      'android.permission.MODIFY_AUDIO_SETTINGS',
    ],
    // The packages ask for more than the app needs: to draw over other apps, to install some, to download without a word,
    // to read all files, to know the advertising id and which advertisement led here.
    blockedPermissions: [
      'android.permission.REQUEST_INSTALL_PACKAGES',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
      'android.permission.READ_EXTERNAL_STORAGE',
      'com.google.android.gms.permission.AD_ID',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
    ],
    googleServicesFile: hasCloud ? google.android : undefined,
  },
  experiments: { chunking: { mode: 'granular' } },
  web: { bundler: 'metro', output: 'single', favicon: `${images}/icon.png` },
  plugins: [
    // These work on what the ones below them have written.
    './tools/withOldCamerasOnly',
    './tools/withOwnNotificationColour',
    './tools/withFirebasePods',
    './tools/withOpenForms',
    './tools/withWholeReplies',
    './tools/withCamerasForCallsOnly',
    'expo-font',
    'expo-secure-store',
    'expo-sqlite',
    'expo-status-bar',
    ['expo-splash-screen', { image: `${images}/icon_foreground.png`, backgroundColor: colour, imageWidth: 240 }],
    ['expo-local-authentication', { faceIDPermission: 'Sign in with your face instead of your password' }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose a profile picture, or pictures of your medicine',
        cameraPermission: 'Take pictures of your medicine, scan its barcode, and be seen in a video consultation',
        microphonePermission: 'Speak with a doctor in a video consultation',
      },
    ],
    [
      'expo-notifications',
      {
        // Android draws its shape alone.
        icon: `${images}/notification_icon.png`,
        color: colour,
        enableRemoteNotifications: hasCloud,
      },
    ],
    [
      '@kingstinct/react-native-healthkit',
      {
        NSHealthShareUsageDescription: 'Count your steps, exercise and sleep towards your health score',
        // Nothing is ever written, but the store refuses an app that doesn't say so.
        NSHealthUpdateUsageDescription: `${name} only reads your health data and never changes it`,
        background: false,
      },
    ],
    [
      'expo-build-properties',
      {
        android: { minSdkVersion: 26, extraMavenRepos: ['https://developer.huawei.com/repo/'] },
        ios: { useFrameworks: 'static', forceStaticLinking: cloudPods },
      },
    ],
    ...(hasCloud ? cloudPlugins : []),
  ],
};

export default config;
