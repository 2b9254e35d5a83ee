import { StyleSheet, View } from 'react-native';
import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { icons } from '../../../core/icons';
import { boldText, getColor, xlargeText } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { KeloIcon } from '../../../kit/icons/KeloIcon';
import { RowFrame } from '../../../kit/lists/RowFrame';
import { Text } from '../../../kit/Text';
import { ContactButtons } from '../ContactButtons';
import { timeInWords } from './keptBookings';

interface Props {
  booking: Booking;
  /** Only while the partner has not confirmed it: asks whether it stands. */
  onAsk?: () => void;
}

/** A booking in the list: what for, for whom, where and when, and how to get there. */
export function BookingCardWidget({ booking, onAsk }: Props) {
  const contact = {
    phoneNumber: booking.providerContactNumber,
    latitude: booking.providerLatitude,
    longitude: booking.providerLongitude,
  };
  const practice = toSentenceCase(booking.providerName);
  return (
    <RowFrame>
      <View style={styles.card}>
        <Line icon={icons.pill} text={booking.patientReason} />
        <Line icon={icons.person} text={booking.patientName} />
        <Line icon={icons.place} text={practice} />
        <Line icon={icons.calendar} text={timeInWords(booking)} isMain />
        {onAsk && (
          <>
            <Text>Not confirmed yet</Text>
            <PrimaryOutlineButton label="Ask again" onPress={onAsk} />
          </>
        )}
        <ContactButtons contact={contact} name={practice} label="/bookings" />
      </View>
    </RowFrame>
  );
}

interface LineProps {
  icon: number;
  text: string | null;
  /** What the member looks for in the list. */
  isMain?: boolean;
}

const Line = ({ icon, text, isMain }: LineProps) => (
  <View style={styles.line}>
    <KeloIcon code={icon} color={getColor('BookingCardWidget', 'color1')} size={20} />
    <Text style={[isMain && [xlargeText, boldText], styles.text]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flexShrink: 1 },
});
