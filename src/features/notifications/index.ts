export { AppNotification } from './AppNotification';
export { getHomeNotifications, homeNotifications } from './homeNotifications';
export { NotificationManager } from './NotificationManager';
export { NotificationPopup } from './NotificationPopup';
