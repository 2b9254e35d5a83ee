// Stubs for the phone's services, from core/platform/__mocks__.
jest.mock('./src/core/platform/alarms');
jest.mock('./src/core/platform/biometrics');
jest.mock('./src/core/platform/cloud');
jest.mock('./src/core/platform/connectivity');
jest.mock('./src/core/platform/device');
jest.mock('./src/core/platform/files');
jest.mock('./src/core/platform/health');
jest.mock('./src/core/platform/kv');
jest.mock('./src/core/platform/pdf');
jest.mock('./src/core/platform/permissions');
jest.mock('./src/core/platform/pickers');
jest.mock('./src/core/platform/push');
jest.mock('./src/core/platform/encryption');
jest.mock('./src/core/platform/sharing');
jest.mock('./src/core/platform/webview');
jest.mock('./src/core/log/debug');
// On a busy machine a page may need longer than the usual second.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 30_000 });
  return library;
});
// Keeps idle work from starting after a test has ended.
jest.mock('./src/core/whenIdle');
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
