import { StyleSheet } from 'react-native';
import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { Provider } from '../../../clients/virtual-care/bookings/Provider';
import type { ItemModel } from '../../../core/models/ItemModel';
import { usePage } from '../../../core/Nav';
import { slots } from '../../../core/slots';
import { boldText, getColor, largeText, textStyleColor } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Band } from '../../../kit/Band';
import { CustomPlainListWidget } from '../../../kit/lists/CustomPlainListWidget';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { waysTo } from '../ContactButtons';

const KEY = 'ProviderDetailsPage';
const PATH = '/provider-details';
const ICON = 0xe80f;

interface Props {
  provider: Provider;
  /** Who can be called by video, by practice number. */
  videoCall?: string | null;
}

/** A provider, and the ways to reach them. */
function ProviderDetails({ provider, videoCall }: Props) {
  const { call, navigate } = waysTo(provider, PATH);
  const video = videoCall ? () => slots.startVideoCall(videoCall) : undefined;
  const ways: [title: string, description: string, go: (() => void) | undefined][] = [
    ['Start a video call', 'Start a video call', video],
    ['Phone call', 'Call this provider', call],
    ['Navigate', 'Navigate to provider', navigate],
  ];
  const items: ItemModel[] = ways.flatMap(([title, description, callback]) =>
    callback ? { title, description, icon: ICON, callback } : [],
  );
  return (
    <Page
      flush
      appBar={<AppBarWidget title="Provider Info" backgroundColor={getColor(KEY, 'color1')} />}
      band={
        <Band background={getColor(KEY, 'color1')}>
          <Text style={[largeText, boldText, textStyleColor(KEY, 'color5'), styles.name]}>
            {toSentenceCase(provider.name)}
          </Text>
        </Band>
      }
    >
      <CustomPlainListWidget
        items={[{ title: 'CONTACT' }, ...items]}
        onPress={(index) => items[index - 1]?.callback?.()}
      />
    </Page>
  );
}

/** The practice of a booking, when it is time to go. */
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
    videoCall={booking.bookingType?.includes('VirtualCare') ? booking.workplaceId : null}
  />
);

/** A doctor of an earlier video call, whom the link names. */
export function VideoDoctorPage() {
  const { name, companyName, practiceNumber } = usePage().args;
  return <ProviderDetails provider={new Provider({ name, companyName })} videoCall={practiceNumber} />;
}

const styles = StyleSheet.create({ name: { textAlign: 'center' } });
