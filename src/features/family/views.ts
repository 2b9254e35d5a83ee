export { UserSelectorWidget } from './UserSelectorWidget';
