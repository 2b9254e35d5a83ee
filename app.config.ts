import { existsSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import edition from './config/edition';

const { build, colour } = edition;
const { appName, organisation } = edition.record;
const name = appName ?? organisation?.name;
const images = `./config/editions/${edition.name}/images`;

// The Firebase files are secrets of release builds. Without them the app runs without analytics and crash reports.
const google = { android: './google-services.json', ios: './GoogleService-Info.plist' };
const hasCloud = existsSync(google.android) && existsSync(google.ios);
const [version = '', number = '1'] = build.version.split('+');

/** These pods don't build as frameworks next to React Native's prebuilt ones. They are part of every build. */
const cloudPods = ['RNFBApp', 'RNFBAnalytics', 'RNFBCrashlytics', 'RNFBMessaging'];

const cloudPlugins: NonNullable<ExpoConfig['plugins']> = [
  './tools/withFirebaseStart',
  '@react-native-firebase/app',
  '@react-native-firebase/crashlytics',
  ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
];

/** The data that leaves the phone, in Apple's categories. `docs/privacy.md` explains it. */
const collected = [
  ...['Name', 'EmailAddress', 'PhoneNumber', 'PhysicalAddress', 'UserID', 'Health', 'Fitness', 'PaymentInfo'],
  ...['PhotosorVideos', 'CustomerSupport', 'ProductInteraction', 'CrashData'],
  // The form for a new dependant asks for race and disabilities.
  ...['DeviceID', 'SensitiveInfo'],
];
/** Also used for analytics. */
const measured = ['UserID', 'ProductInteraction'];

const config: ExpoConfig = {
  name,
  slug: 'kelo-member-app',
  version,
  icon: `${images}/icon.png`,
  ios: {
    bundleIdentifier: build.applicationId,
    buildNumber: number,
    supportsTablet: true,
    // Without it "Save Image" in the share sheet crashes the app.
    infoPlist: { NSPhotoLibraryAddUsageDescription: 'Save a picture that you share to your photos' },
    googleServicesFile: hasCloud ? google.ios : undefined,
    // The app uses only the phone's own encryption.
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
    // Keeps health and money out of Google's backup.
    allowBackup: false,
    permissions: [
      // Medicine reminders have to be on time.
      'android.permission.SCHEDULE_EXACT_ALARM',
      // Without it video calls in a web view have no sound.
      'android.permission.MODIFY_AUDIO_SETTINGS',
    ],
    // Permissions that packages request and the app doesn't need: draw over other apps, install apps, download
    // silently, read all files, and use the advertising id.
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
    // These plugins change the output of the ones below them.
    './tools/withOldCamerasOnly',
    './tools/withOwnNotificationColour',
    './tools/withFirebasePods',
    './tools/withMainActivity',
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
        // Android uses only its shape.
        icon: `${images}/notification_icon.png`,
        color: colour,
        enableRemoteNotifications: hasCloud,
      },
    ],
    [
      '@kingstinct/react-native-healthkit',
      {
        NSHealthShareUsageDescription: 'Count your steps, exercise and sleep towards your health score',
        // The app never writes health data, but the store requires this text.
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
