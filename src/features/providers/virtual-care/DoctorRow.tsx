import { StyleSheet, View } from 'react-native';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { icons } from '../../../core/icons';
import { boldText, getColor, italicText, textStyleColor, xlargeText, xMediumText } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { Card } from '../../../kit/cards/Card';
import { Picture } from '../../../kit/drawings/Picture';
import { KeloIcon } from '../../../kit/icons/KeloIcon';
import { RowColumns } from '../../../kit/lists/RowColumns';
import { Text } from '../../../kit/Text';
import { usePicture } from '../../../kit/usePicture';

const KEY = 'VirtualCareDoctorsWidget';

export function DoctorRow({ doctor, onPress }: { doctor: Provider; onPress: () => void }) {
  const { name, image, vcReady } = doctor;
  const { online, offline, startCall } = getString();
  return (
    <Card onPress={onPress} style={styles.row}>
      <RowColumns
        start={<Portrait image={image} />}
        lines={
          <>
            <Text style={[xlargeText, boldText, textStyleColor(KEY, 'color7')]}>{name}</Text>
            <Text style={italicText()}>{vcReady ? online : offline}</Text>
          </>
        }
        end={
          vcReady ? (
            <View style={[styles.call, { backgroundColor: getColor(KEY, 'color1') }]}>
              <Text style={[xMediumText, boldText, textStyleColor(KEY, 'color5')]}>{startCall.toUpperCase()}</Text>
            </View>
          ) : (
            <Text style={[xMediumText, boldText, textStyleColor(KEY, 'color8')]}>{offline.toUpperCase()}</Text>
          )
        }
      />
    </Card>
  );
}

function Portrait({ image }: Pick<Provider, 'image'>) {
  const [url, onError] = usePicture(image);
  return (
    <View style={styles.portrait}>
      {url ? (
        <Picture name={url} size={40} style={styles.picture} onError={onError} />
      ) : (
        <KeloIcon code={icons.person} color={getColor(KEY, 'color1')} size={40} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: 10 },
  portrait: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center' },
  picture: { borderRadius: 20 },
  call: {
    minWidth: 96,
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 20,
  },
});
