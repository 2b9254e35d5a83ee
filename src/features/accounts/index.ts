export { identifyPerson } from './identifyPerson';
export { isAdministratorSignIn } from './isAdministratorSignIn';
export { captureUser, completePerson, confirmByPin, editAccount, editPerson } from './pages';
export { UserManagementBloc } from './UserManagementBloc';
