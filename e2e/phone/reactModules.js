import { edges, size } from './screen.js';

const nothing = () => {};
const done = async () => {};
const listened = { addListener: nothing, removeListeners: nothing };
const all = (names, method) => Object.fromEntries(names.split(' ').map((name) => [name, method]));

/** Animations that the phone runs by itself: it reports when they have ended. */
function animations(clock) {
  const running = new Map();
  const end = (id, finished) => {
    const { timer, report, toValue: value } = running.get(id) ?? {};
    running.delete(id);
    clock.cancel(timer);
    report?.({ finished, value });
  };
  return {
    ...listened,
    ...all('createAnimatedNode updateAnimatedNodeConfig dropAnimatedNode getValue restoreDefaultValues', nothing),
    ...all('connectAnimatedNodes disconnectAnimatedNodes connectAnimatedNodeToView', nothing),
    ...all('disconnectAnimatedNodeFromView addAnimatedEventToView removeAnimatedEventFromView', nothing),
    ...all('setAnimatedNodeValue setAnimatedNodeOffset startListeningToAnimatedNodeValue', nothing),
    ...all('stopListeningToAnimatedNodeValue startOperationBatch finishOperationBatch', nothing),
    startAnimatingNode(id, _node, { frames, iterations, toValue }, report) {
      const isEndless = iterations < 0;
      const timer = isEndless ? null : clock.after(frames.length * iterations * 16, () => end(id, true));
      running.set(id, { timer, report, toValue });
    },
    stopAnimation: (id) => end(id, false),
  };
}

/** Push messages and usage events. */
const cloud = (phone) => ({
  NativeRNFBTurboApp: {
    ...listened,
    getConstants: () => ({
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
      FIREBASE_RAW_JSON: '{}',
    }),
    ...all('eventsNotifyReady eventsAddListener eventsRemoveListener', nothing),
  },
  NativeRNFBTurboUtils: { androidGetPlayServicesStatus: async () => ({ isAvailable: true }) },
  NativeRNFBTurboMessaging: {
    getInitialNotification: async () => phone.tappedMessage,
    getToken: async () => 'push-token',
    ...all('deleteToken registerForRemoteNotifications', done),
  },
  NativeRNFBTurboAnalytics: {
    ...all('setAnalyticsCollectionEnabled', done),
    /** The app reports errors that it has handled. These can only be mistakes in its code. */
    async logEvent(name, { message }) {
      if (/^(Type|Reference)Error/.test(message)) phone.fail(`${name}: ${message}`);
    },
  },
});

/** The modules of React Native and of packages that aren't Expo's. The phone has no others. */
export function reactModules(phone) {
  const { clock, log, platform, screen } = phone;
  const sizes = { window: size, screen: size };
  const announceForAccessibility = (words) => void log.push(`says "${words}"`);
  const links = {
    getInitialURL: async () => null,
    openURL: async (address) => void log.push(`opens ${address}`),
    openSettings: async () => void log.push('opens the settings'),
  };
  const showDialog = ({ title, message }, buttons) => {
    const close = (answer) => () => {
      phone.dialog = null;
      answer();
    };
    const named = buttons.filter(({ name }) => name);
    phone.dialog = { title, message, buttons: named.map(({ name, press }) => ({ name, press: close(press) })) };
  };

  const android = {
    AccessibilityInfo: { announceForAccessibility, isReduceMotionEnabled: (tell) => tell(false) },
    DialogManagerAndroid: {
      getConstants: () => ({ buttonClicked: 'clicked', buttonNeutral: 0, buttonNegative: 1, buttonPositive: 2 }),
      showAlert(dialog, _failed, answer) {
        const names = [dialog.buttonNeutral, dialog.buttonNegative, dialog.buttonPositive];
        showDialog(
          dialog,
          names.map((name, key) => ({ name, press: () => answer('clicked', key) })),
        );
      },
    },
    IntentAndroid: links,
    NativeAnimatedModule: animations(clock),
    ShareModule: { share: async ({ message }) => void log.push(`shares "${message}"`) },
    PermissionsAndroid: { requestPermission: async () => 'granted' },
    StatusBarManager: {
      getConstants: () => ({ HEIGHT: 40 }),
      ...all('setColor setTranslucent setStyle setHidden', nothing),
    },
  };
  const ios = {
    ActionSheetManager: {
      showShareActionSheetWithOptions({ message }, _failed, close) {
        log.push(`shares "${message}"`);
        close(true, null);
      },
    },
    AccessibilityManager: { ...listened, announceForAccessibility, getCurrentReduceMotionState: (tell) => tell(false) },
    AlertManager: {
      alertWithArgs(dialog, answer) {
        const named = dialog.buttons.flatMap(Object.entries);
        showDialog(
          dialog,
          named.map(([key, name]) => ({ name, press: () => answer(Number(key), '') })),
        );
      },
    },
    LinkingManager: { ...listened, ...links },
    NativeAnimatedTurboModule: animations(clock),
    SettingsManager: { getConstants: () => ({ settings: {} }) },
    StatusBarManager: {
      ...listened,
      getConstants: () => ({ HEIGHT: 40 }),
      ...all('getHeight setStyle setHidden', nothing),
    },
  };

  return {
    ...cloud(phone),
    ...(platform === 'ios' ? ios : android),
    AppState: { ...listened, getConstants: () => ({ initialAppState: 'active' }), getCurrentAppState: nothing },
    Appearance: { ...listened, getColorScheme: () => 'light' },
    DeviceEventManager: { invokeDefaultBackPressHandler: () => void log.push('leaves the app') },
    DeviceInfo: { getConstants: () => ({ Dimensions: sizes }) },
    ExceptionsManager: { reportException: ({ message }) => phone.fail(message) },
    I18nManager: { getConstants: () => ({ isRTL: false, localeIdentifier: 'en' }) },
    KeyboardObserver: listened,
    NativeDOMCxx: screen.elements,
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work) => clock.after(1, () => work({ didTimeout: false, timeRemaining: () => 50 })),
      cancelIdleCallback: clock.cancel,
    },
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => clock.now },
    // All flags have their defaults.
    NativeReactNativeFeatureFlagsCxx: {},
    PlatformConstants: {
      getConstants: () => ({ reactNativeVersion: {}, isTesting: false, osVersion: '18.0', Version: 35 }),
    },
    // The PDF viewer imports it, but doesn't use it for files.
    ReactNativeBlobUtil: { ...listened, getConstants: () => ({}) },
    RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: edges }) },
    SourceCode: { getConstants: () => ({ scriptURL: 'file://app' }) },
  };
}
