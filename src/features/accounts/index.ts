export { identifyPerson } from './identifyPerson';
export { isAdministratorSignIn } from './isAdministratorSignIn';
export { OrvalisAuth } from './OrvalisAuth';
export { UserManagementBloc } from './UserManagementBloc';
