import { Image, StyleSheet, View } from 'react-native';
import { boldText, colour, getColor, hugeText, mediumText, smallText, textStyleColor } from '../../core/style';
import { configuration, Variables } from '../../core/Variables';
import { FlowerPattern } from '../../kit/drawings/FlowerPattern';
import { Logo } from '../../kit/drawings/Logo';
import { Text } from '../../kit/Text';
import { usePicture } from '../../kit/usePicture';
import { planName } from './planName';

const KEY = 'BeneficiaryDetailsPage';

/** The card and its number. Needs no request, so that it works offline. Large enough to be read across a desk. */
export function MembershipCard() {
  const plan = planName();
  const [url, onError] = usePicture(configuration().medicalAidCardUrl);
  return (
    <View style={styles.parts}>
      {/* The background has the shape of a card until the picture has loaded. */}
      <View style={[styles.card, { backgroundColor: colour('main') }]}>
        {url ? <Image aria-hidden source={{ uri: url }} onError={onError} style={styles.picture} /> : <PlainCard />}
      </View>
      <View>
        <Text style={[smallText, boldText, textStyleColor(KEY, 'color8'), styles.label]}>Membership Number</Text>
        {/* Scales little: the number is already large and must not wrap. */}
        <Text selectable maxFontSizeMultiplier={1.3} style={[hugeText, boldText, styles.number]}>
          {Variables.primaryUser?.memberNumber}
        </Text>
        {plan && <Text style={[mediumText, textStyleColor(KEY, 'color8')]}>{plan}</Text>}
      </View>
    </View>
  );
}

/** For an edition without a picture of its card. */
const PlainCard = () => (
  <View aria-hidden style={[styles.picture, styles.plain, { backgroundColor: getColor(KEY, 'color1') }]}>
    <FlowerPattern />
    <Logo width={140} color={getColor(KEY, 'color5')} />
  </View>
);

const styles = StyleSheet.create({
  parts: { gap: 10 },
  card: { marginBottom: 10, aspectRatio: 1.423, borderRadius: 20, boxShadow: '0 8px 30px #0C1E4A33' },
  picture: { width: '100%', height: '100%', borderRadius: 20 },
  plain: { alignItems: 'center', justifyContent: 'center' },
  number: { fontVariant: ['tabular-nums'], letterSpacing: 1 },
  label: { textTransform: 'uppercase', letterSpacing: 0.3 },
});
