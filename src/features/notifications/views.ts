export { HomeNotificationsWidget } from './HomeNotificationsWidget';
export { useNotificationPopup } from './useNotificationPopup';
export { usePushMessages } from './usePushMessages';
