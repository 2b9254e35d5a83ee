export { welcomeRoute } from './welcomeRoute';
