import { StyleSheet } from 'react-native';
import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { icons } from '../../../core/icons';
import type { ItemModel } from '../../../core/models/ItemModel';
import { usePage } from '../../../core/Nav';
import { boldText, getColor, largeText, textStyleColor } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { Variables } from '../../../core/Variables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { HeaderBand } from '../../../kit/HeaderBand';
import { CustomPlainListWidget } from '../../../kit/lists/CustomPlainListWidget';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { waysTo } from '../ContactButtons';
import { NoDoctorYet } from './NoDoctorYet';
import { timeInWords } from './savedBookings';
import { useVideoCall, type VideoCall, videoCallOf } from './useVideoCall';

const KEY = 'ProviderDetailsPage';
const PATH = '/provider-details';

interface Props {
  provider: Provider;
  /** Null for a visit in person. */
  videoCall: VideoCall | null;
  /** Explains why the page opened by itself. */
  occasion?: string;
}

function ProviderDetails({ provider, videoCall, occasion }: Props) {
  const { call, navigate } = waysTo(provider, { label: PATH });
  const video = useVideoCall(videoCall);
  const ways: [title: string, description: string, go: (() => void) | undefined][] = [
    ['Start a video call', 'Start a video call', video],
    ['Phone call', 'Call this provider', call],
    ['Navigate', 'Navigate to provider', navigate],
  ];
  const items: ItemModel[] = ways.flatMap(([title, description, callback]) =>
    callback ? { title, description, icon: icons.person, callback } : [],
  );
  return (
    <Page
      flush
      appBar={<AppBarWidget title="Provider Info" backgroundColor={getColor(KEY, 'color1')} />}
      band={
        <HeaderBand background={getColor(KEY, 'color1')}>
          <Text style={[largeText, boldText, textStyleColor(KEY, 'color5'), styles.name]}>
            {toSentenceCase(provider.name)}
          </Text>
          {occasion && <Text style={[textStyleColor(KEY, 'color5'), styles.name]}>{occasion}</Text>}
        </HeaderBand>
      }
    >
      <CustomPlainListWidget items={[{ title: 'CONTACT' }, ...items]} />
    </Page>
  );
}

/** Opened by a reminder shortly before an appointment. */
export const ProviderDetailsPage = ({ booking }: { booking: Booking }) => (
  <ProviderDetails
    provider={
      new Provider({
        name: booking.providerName,
        phoneNumber: booking.providerContactNumber,
        latitude: booking.providerLatitude,
        longitude: booking.providerLongitude,
      })
    }
    occasion={`${booking.patientName}: ${timeInWords(booking)}`}
    videoCall={videoCallOf(booking)}
  />
);

/** Opened by a link that names a doctor of an earlier video call. */
export function VideoDoctorPage() {
  const { name, companyName, practiceNumber = null } = usePage().args;
  if (!name && !practiceNumber) return <NoDoctorYet />;
  return (
    <ProviderDetails
      provider={new Provider({ name, companyName })}
      videoCall={{ practiceNumber, patient: Variables.primaryUser, step: '/virtual-care' }}
    />
  );
}

const styles = StyleSheet.create({ name: { textAlign: 'center' } });
