import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefetch } from '../../core/invalidate';
import { useObserver } from '../../core/Observer';
import { getColor, mediumText, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { SliderWidget } from '../../forms/SliderWidget';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { BusyOverlay } from '../../kit/loading/BusyOverlay';
import { Text } from '../../kit/Text';
import { AppNotification } from './AppNotification';
import { getHomeNotifications, homeNotifications } from './homeNotifications';
import { NotificationManager } from './NotificationManager';
import { notificationItem } from './notificationItem';

/** A carousel of the member's notifications, or a message if there are none. */
export function HomeNotificationsWidget() {
  const fetched = useObserver(homeNotifications);
  useRefetch(() => void getHomeNotifications());
  useObserver(NotificationManager.notificationsObserver);
  const notifications = NotificationManager.getAllNotifications();
  if (notifications.length > 0) {
    // The member's own profile may come first.
    const firstNews = notifications.findIndex(({ action }) => action !== '/profile');
    return (
      <View style={styles.slider}>
        <SliderWidget
          items={notifications.map(notificationItem)}
          startsAt={Math.max(firstNews, 0)}
          onTap={AppNotification.onTap}
          showButton
        />
      </View>
    );
  }
  if (fetched === 'loading') return <BusyOverlay background={getColor('MainPageV1', 'color1')} />;
  if (typeof fetched !== 'string') return <Notice text="You have no new notifications" />;
  return (
    <Notice text="We couldn't get your notifications">
      <WhiteOutlineButton label={getString().tryAgain} onPress={() => void getHomeNotifications()} />
    </Notice>
  );
}

function Notice({ text, children }: { text: string; children?: ReactNode }) {
  return (
    <View style={styles.notice}>
      <Text style={[mediumText, styles.text, textStyleColor('MainPageV1', 'color5')]}>{text}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { paddingBottom: 20 },
  notice: { alignItems: 'center', gap: 15, padding: 20 },
  text: { textAlign: 'center' },
});
