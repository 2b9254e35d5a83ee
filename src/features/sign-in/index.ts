export { WelcomePage } from './WelcomePage';
export { welcomeRoute } from './welcomeRoute';
