import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import { StyleSheet } from 'react-native';
import { formatWeekday } from '../../../core/days';
import { Nav, type PageName } from '../../../core/Nav';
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
import { CarescoutBloc } from '../CarescoutBloc';
import { BookingResultPage } from './BookingResultPage';
import { newBooking, type Reserved } from './book';
import { bookingOf } from './bookingOf';
import { choosePatient } from './choosePatient';
import { RequireChoices } from './RequireChoices';
import { withZone } from './savedBookings';

const KEY = 'BookingPage';

/** The summary before booking. Each row leads back to its choice. */
export const BookingPage = () => (
  <RequireChoices needs={['selectedProvider', 'selectedBookingReason', 'selectedDate', 'selectedSlot', 'bookingUser']}>
    {(choices) => <Checkout {...choices} />}
  </RequireChoices>
);

const isOpen = (page: PageName): boolean => Nav.pagesAbove(page).length < Nav.pagesAbove('/').length;

/** Goes back to a page of the booking, or opens it when a link has skipped it. */
const change = (page: PageName) => (isOpen(page) ? Nav.closeDownTo(page) : void Nav.push(page));

/** The patient may have been chosen in a dialog of the time page, which has no page to go back to. */
const changePatient = () => (isOpen('/select-user') ? Nav.closeDownTo('/select-user') : void choosePatient());

type Props = Omit<Reserved, 'reservationId'> & Partial<Reserved>;

function Checkout({ reservationId, ...choices }: Props) {
  const { selectedProvider, selectedSlot } = choices;
  const { patientName, patientReason } = bookingOf(choices);
  // Without a reservation the time has to be reserved again first.
  const confirm = () => (reservationId ? confirmPopUp({ ...choices, reservationId }) : change('/slots'));
  const rows: [label: string | null, onPress: () => void][] = [
    [patientName, changePatient],
    [patientReason, () => change('/booking-reasons')],
    [formatWeekday(selectedSlot.day), () => change('/booking-date')],
    [withZone(selectedSlot.time, selectedSlot.start), () => change('/slots')],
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
        customRowBuilder={() => <Patient name={rows[0]?.[0] ?? ''} onPress={changePatient} />}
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
  await Nav.push('/booking-results', <BookingResultPage booking={booking} request={submit(newBooking, choices)} />);
  // A booking that was sent is in the list now. If it was not sent, the member stays here and can try again.
  if (!CarescoutBloc.choices.latest.reservationId) await Nav.endAt('/bookings');
}

const styles = StyleSheet.create({
  name: { textAlign: 'center' },
  patient: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, marginVertical: 10 },
});
