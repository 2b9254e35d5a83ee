export { AppNotification } from './AppNotification';
export { CommunicationBloc } from './CommunicationBloc';
