export { routes } from './routes';
export { UserManagementBloc } from './UserManagementBloc';
export { WelcomePage } from './WelcomePage';
