export { getHomeNotifications, homeNotifications } from './homeNotifications';
export { NotificationManager } from './NotificationManager';
export { NotificationsBloc } from './NotificationsBloc';
export { usePushMessages } from './usePushMessages';
