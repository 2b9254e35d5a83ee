import Share from 'lucide-react-native/icons/share';
import { Image, StyleSheet, View } from 'react-native';
import { injected } from '../../core/injected';
import { boldText, colour, getColor, hugeText, mediumText, smallText, textStyleColor } from '../../core/style';
import { configuration, getString, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { FlowerPattern } from '../../kit/drawings/FlowerPattern';
import { Logo } from '../../kit/drawings/Logo';
import { IconButton } from '../../kit/IconButton';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { RowNumber } from '../../kit/lists/RowNumber';
import { Skeleton } from '../../kit/loading/Skeleton';
import { SkeletonBlock } from '../../kit/loading/SkeletonBlock';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { listColumn } from '../../kit/theme/layout';
import { usePicture } from '../../kit/usePicture';
import { loadFamily, MedicalAidBloc, planName } from '../member';
import { FamilyList } from './FamilyList';

const KEY = 'BeneficiaryDetailsPage';

/** The membership card, and the people it covers. */
export function BeneficiaryDetailsPage() {
  const { membershipCardPage, share } = getString();
  return (
    <Page
      flush
      appBar={
        <AppBarWidget
          title={membershipCardPage}
          backgroundColor={getColor(KEY, 'color1')}
          showHelpButton={false}
          actions={
            <IconButton
              icon={Share}
              label={share}
              color={getColor(KEY, 'color5')}
              onPress={injected.openMembershipCard}
            />
          }
        />
      }
    >
      <Card />
      <Covered />
    </Page>
  );
}

/** Loads separately, so that the card is visible at once. */
function Covered() {
  const [family, tryAgain] = useLoaded(loadFamily);
  if (typeof family !== 'string') return <FamilyList family={family} />;
  return (
    <>
      <Holder />
      {family === 'loading' ? (
        <View style={styles.waiting}>
          <Skeleton>
            <SkeletonBlock height={54} />
            <SkeletonBlock height={54} />
          </Skeleton>
        </View>
      ) : (
        <LoadState state={family} onRetry={tryAgain} />
      )}
    </>
  );
}

/** The member's own row, until the list with everybody has loaded. */
function Holder() {
  const { firstName, lastName } = Variables.primaryUser ?? {};
  const { beneficiaryNumber } = MedicalAidBloc;
  const title = [firstName, lastName].filter(Boolean).join(' ');
  return <ListRow title={title} start={beneficiaryNumber && <RowNumber number={beneficiaryNumber} />} />;
}

/** Needs no request, so that it works offline. Large enough to be read across a desk. */
function Card() {
  const plan = planName();
  const [url, onError] = usePicture(configuration().medicalAidCardUrl);
  return (
    <View style={[listColumn, styles.head, { borderColor: colour('line') }]}>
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
  waiting: { padding: 20 },
  head: { gap: 10, padding: 20, paddingTop: 0, borderBottomWidth: 1 },
  card: { marginBottom: 10, aspectRatio: 1.423, borderRadius: 20, boxShadow: '0 8px 30px #0C1E4A33' },
  picture: { width: '100%', height: '100%', borderRadius: 20 },
  plain: { alignItems: 'center', justifyContent: 'center' },
  number: { fontVariant: ['tabular-nums'], letterSpacing: 1 },
  label: { textTransform: 'uppercase', letterSpacing: 0.3 },
});
