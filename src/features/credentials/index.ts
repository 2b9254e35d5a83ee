export { BiometricAuthentication } from './BiometricAuthentication';
export {
  biometricAuthSet,
  biometricAuthToCredentials,
  clearBioAuth,
  credentialsToBiometricAuth,
  disableBiometricAuth,
  neveAskBioAuth,
  ownAccount,
} from './biometricSignIn';
export { canConfirmPassword } from './canConfirmPassword';
export { forgetConfirmation } from './confirmation';
export { forgetSignIn, isReturnUser } from './forgetSignIn';
export { OrvalisAuth } from './OrvalisAuth';
export { confirmPassword, offerBiometricSignIn } from './pages';
