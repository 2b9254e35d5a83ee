export { AccountPage } from './AccountPage';
export { BiometricAuthentication } from './BiometricAuthentication';
export {
  biometricAuthSet,
  biometricAuthToCredentials,
  clearBioAuth,
  credentialsToBiometricAuth,
  disableBiometricAuth,
  hasOwnCredentials,
  neveAskBioAuth,
} from './biometricSignIn';
export { checkPhoneNumber } from './checkPhoneNumber';
export { forgetConfirmation } from './confirmation';
export { forgetSignIn, isReturnUser } from './forgetSignIn';
export { identifyPerson } from './identifyPerson';
export { isAdministratorSignIn } from './isAdministratorSignIn';
export { OrvalisAuth } from './OrvalisAuth';
export {
  captureUser,
  completePerson,
  confirmByPin,
  confirmPassword,
  editAccount,
  editPerson,
  offerBiometricSignIn,
} from './pages';
export { hasMoreToTell, tellTrouble } from './tellTrouble';
export { UserManagementBloc } from './UserManagementBloc';
