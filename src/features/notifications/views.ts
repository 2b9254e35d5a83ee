export { HomeNotificationsWidget } from './HomeNotificationsWidget';
export { useNotificationPopup } from './useNotificationPopup';
