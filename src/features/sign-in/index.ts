export { signInAgain } from './openApp';
export { welcomeRoute } from './welcomeRoute';
