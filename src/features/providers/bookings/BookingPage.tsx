import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import { StyleSheet } from 'react-native';
import { formatWeekday } from '../../../core/days';
import { Nav } from '../../../core/Nav';
import { boldText, getColor, largeText, textStyleColor } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { submit } from '../../../forms/flow/submit';
import { SelectorButtonsWidget } from '../../../forms/pickers/SelectorButtonsWidget';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { ButtonRow } from '../../../kit/buttons/ButtonRow';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { PrimarySolidButton } from '../../../kit/buttons/PrimarySolidButton';
import { HeaderBand } from '../../../kit/HeaderBand';
import { Page } from '../../../kit/Page';
import { showInfoPopup } from '../../../kit/prompts/showInfoPopup';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { BookingResultPage } from './BookingResultPage';
import { newBooking, type Reserved } from './book';
import { bookingOf } from './bookingOf';
import type { StepAfter } from './Choices';
import { choosePatient } from './choosePatient';
import { reservationOf } from './reserve';
import { withZone } from './savedBookings';

const KEY = 'BookingPage';

/** The summary before booking. Each row leads back to its choice. */
export function BookingPage({
  answers,
  keep,
}: StepAfter<'selectedProvider' | 'selectedBookingReason' | 'selectedDate' | 'selectedSlot' | 'bookingUser'>) {
  const { selectedProvider, selectedSlot } = answers;
  const { patientName, patientReason } = bookingOf(answers);
  const confirm = () => {
    const reservationId = reservationOf(answers);
    // After a refusal the time has to be reserved again first.
    if (reservationId) confirmPopUp({ ...answers, reservationId });
    else Nav.closeDownTo('/slots');
  };
  // The time page has asked in a dialog, so there is no page to go back to.
  const changePatient = async () => {
    const bookingUser = await choosePatient();
    if (bookingUser) keep({ bookingUser });
  };
  const rows: [label: string | null, onPress: () => void][] = [
    [patientName, () => void changePatient()],
    [patientReason, () => Nav.closeDownTo('/booking-reasons')],
    [formatWeekday(selectedSlot.day), () => Nav.closeDownTo('/booking-date')],
    [withZone(selectedSlot.time, selectedSlot.start), () => Nav.closeDownTo('/slots')],
  ];
  return (
    <Page
      appBar={<AppBarWidget title={getString().confirmBooking} backgroundColor={getColor(KEY, 'color1')} />}
      band={
        <HeaderBand background={getColor(KEY, 'color1')}>
          <Text heading={2} style={[largeText, boldText, textStyleColor(KEY, 'color5'), styles.name]}>
            {toSentenceCase(selectedProvider.companyName ?? selectedProvider.name)}
          </Text>
        </HeaderBand>
      }
      pinned={
        <ButtonRow>
          <PrimaryOutlineButton label="CANCEL" onPress={cancelPopUp} />
          <PrimarySolidButton label="CONFIRM" onPress={confirm} />
        </ButtonRow>
      }
    >
      <SelectorButtonsWidget
        labels={rows.map(([label]) => label ?? '')}
        callback={(index) => rows[index]?.[1]()}
        actionText="EDIT"
        customRows={[0]}
        customRowBuilder={() => <Patient name={rows[0]?.[0] ?? ''} onPress={() => void changePatient()} />}
      />
    </Page>
  );
}

const Patient = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Touchable label={`EDIT ${name}`} onPress={onPress} style={styles.patient}>
    <CircleUserRound color={getColor(KEY, 'color1')} size={28} />
    <Text style={[largeText, boldText]}>{name}</Text>
  </Touchable>
);

function confirmPopUp(choices: Reserved): void {
  const { confirmThisBooking, notYet, confirm } = getString();
  ask('Confirm Booking', confirmThisBooking, [notYet, confirm], () => void send(choices));
}

function cancelPopUp(): void {
  const { cancelBooking, cancelThisBooking, no, yes } = getString();
  ask(cancelBooking, cancelThisBooking, [no, yes], () => void Nav.endAt('/bookings'));
}

/** A confirmation dialog. The first button only closes it. */
function ask(title: string, message: string, [stay, go]: [string, string], onGo: () => void): void {
  showInfoPopup(title, message, (close) => (
    <>
      <LinkButton label={stay} onPress={close} />
      <PrimaryOutlineButton
        label={go}
        onPress={() => {
          close();
          onGo();
        }}
      />
    </>
  ));
}

async function send(choices: Reserved): Promise<void> {
  const booking = bookingOf(choices);
  const way = Nav.wayHere();
  await Nav.push('/booking-results', <BookingResultPage booking={booking} request={submit(newBooking, choices)} />);
  // A booking that was sent is in the list now. If it was not sent, the member stays here and can try again.
  if (!reservationOf(choices)) await Nav.endAt('/bookings', way);
}

const styles = StyleSheet.create({
  name: { textAlign: 'center' },
  patient: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, marginVertical: 10 },
});
