export { recover, register, savePushToken } from './account';
export { identifyPerson } from './identifyPerson';
export { isAdministratorSignIn } from './isAdministratorSignIn';
export { captureUser, completePerson, confirmByPin, editAccount, editPerson } from './pages';
export { getFamily, removeFromFamily, saveUser } from './people';
export { updateUserProfilePicture } from './picture';
export { b2cLogin, login, logout, otpAuth, soapLogin, validateToken } from './signIn';
export { UserManagementBloc } from './UserManagementBloc';
