import { StyleSheet, View } from 'react-native';
import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { icons } from '../../../core/icons';
import { Nav } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { boldText, getColor, xlargeText } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { PrimarySolidButton } from '../../../kit/buttons/PrimarySolidButton';
import { KeloIcon } from '../../../kit/icons/KeloIcon';
import { RowFrame } from '../../../kit/lists/RowFrame';
import { Text } from '../../../kit/Text';
import { ContactButtons } from '../ContactButtons';
import { PostAppointmentPage } from './PostAppointmentPage';
import { canRate, isDue, isOver, rated, timeInWords } from './savedBookings';
import { useVideoCall, videoCallOf } from './useVideoCall';

interface Props {
  booking: Booking;
  /** Set while the booking is unconfirmed: asks the partner again. */
  onAsk?: () => void;
}

export function BookingCardWidget({ booking, onAsk }: Props) {
  const isNow = isDue(booking) && !isOver(booking);
  const startCall = useVideoCall(isNow ? videoCallOf(booking) : null);
  // The question goes once she has answered it.
  useObserver(rated);
  const rate = () => void Nav.push('/provider-details', <PostAppointmentPage booking={booking} />);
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
        {startCall && (
          <PrimarySolidButton
            label="Start a video call"
            spoken={`Start a video call, ${practice}`}
            onPress={startCall}
          />
        )}
        {isOver(booking) && canRate(booking) && (
          <PrimaryOutlineButton label="How did it go?" spoken={`How did it go? ${practice}`} onPress={rate} />
        )}
        <ContactButtons contact={contact} name={practice} label="/bookings" />
      </View>
    </RowFrame>
  );
}

interface LineProps {
  icon: number;
  text: string | null;
  /** Highlights the line. */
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
