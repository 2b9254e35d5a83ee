import { StyleSheet, View } from 'react-native';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { query } from '../../../core/http/http';
import { launchOutsideApp } from '../../../core/launchOutsideApp';
import { boldText, largeText } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';

const ACTION = '/booking-reasons';
const MAP = 'https://www.google.com/maps';

/** How to reach a practice. */
export function ProviderContactPage({ provider }: { provider: Provider }) {
  const { companyName, name, phoneNumber, latitude, longitude, line2, line3 } = provider;
  const open = (link: string) => () => void launchOutsideApp(ACTION, link);
  return (
    <Page appBar={<AppBarWidget title="Provider" />}>
      <Text heading={2} style={[largeText, boldText]}>
        {toSentenceCase(companyName ?? name)}
      </Text>
      {line2 && line3 && <Text style={styles.address}>{`${line2}, ${line3}`}</Text>}
      <View style={styles.ways}>
        {phoneNumber && <PrimaryOutlineButton label={getString().call} onPress={open(`tel:${phoneNumber}`)} />}
        {latitude && longitude && (
          <PrimaryOutlineButton label="Navigate" onPress={open(`${MAP}?q=${query(`loc:${latitude},${longitude}`)}`)} />
        )}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ address: { marginTop: 5 }, ways: { gap: 10, marginTop: 30 } });
