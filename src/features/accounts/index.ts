export { AccountPage } from './AccountPage';
export { checkPhoneNumber } from './checkPhoneNumber';
export { identifyPerson } from './identifyPerson';
export { isAdministratorSignIn } from './isAdministratorSignIn';
export { OrvalisAuth } from './OrvalisAuth';
export { confirmByPin, editAccount } from './pages';
export { UserManagementBloc } from './UserManagementBloc';
