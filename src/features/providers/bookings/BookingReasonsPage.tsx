import { StyleSheet, View } from 'react-native';
import { bookingReasons } from '../../../clients/virtual-care/bookings';
import type { BookingReason } from '../../../clients/virtual-care/bookings/BookingReason';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { logData } from '../../../core/log/usageLog';
import { boldText, largeText } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { SelectorButtonsWidget } from '../../../forms/pickers/SelectorButtonsWidget';
import { Load } from '../../../kit/Load';
import { Text } from '../../../kit/Text';
import { ContactButtons } from '../ContactButtons';
import { BookingStepPage } from './BookingStepPage';
import type { StepAfter } from './Choices';

const PATH = '/booking-reasons';

const loadReasons = async (practice: string | null) => (practice ? bookingReasons(practice) : []);

export const BookingReasonsPage = ({
  answers: { selectedProvider, selectedBookingReason },
  keep,
  next,
}: StepAfter<'selectedProvider'>) => (
  <BookingStepPage styleKey="BookingReasonsPage" title="Provider" onNext={selectedBookingReason && next}>
    <ProviderCard provider={selectedProvider} />
    <Load how="once" from={loadReasons} of={selectedProvider.id}>
      {(reasons) =>
        reasons.length === 0 ? (
          <Text style={styles.heading}>This practice takes no bookings in the app.</Text>
        ) : (
          <Reasons
            reasons={reasons}
            chosen={selectedBookingReason}
            onChoose={(reason) => keep({ selectedBookingReason: reason })}
          />
        )
      }
    </Load>
  </BookingStepPage>
);

function ProviderCard({ provider }: { provider: Provider }) {
  const { line2, line3 } = provider;
  const name = toSentenceCase(provider.companyName ?? provider.name);
  return (
    <View style={styles.card}>
      <Text heading={2} style={[largeText, boldText]}>
        {name}
      </Text>
      {line2 && line3 && <Text>{`${line2}, ${line3}`}</Text>}
      <ContactButtons
        contact={provider}
        name={name}
        label={PATH}
        onCall={(number) => void logData(PATH, number)}
        navigate="Navigate"
      />
    </View>
  );
}

interface ReasonsProps {
  reasons: readonly BookingReason[];
  chosen: BookingReason | undefined;
  onChoose: (reason: BookingReason | undefined) => void;
}

const Reasons = ({ reasons, chosen, onChoose }: ReasonsProps) => (
  <>
    <Text heading={2} style={[largeText, boldText, styles.heading]}>
      {getString().makeABooking}
    </Text>
    <SelectorButtonsWidget
      singleSelect
      labels={reasons.map(({ name }) => name ?? '')}
      initialSelected={reasons.findIndex(({ id }) => id === chosen?.id)}
      callback={(index) => onChoose(reasons[index])}
    />
  </>
);

const styles = StyleSheet.create({
  card: { gap: 15 },
  heading: { marginTop: 30, marginBottom: 20 },
});
