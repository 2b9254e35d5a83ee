export { UserSetupService } from './UserSetupService';
