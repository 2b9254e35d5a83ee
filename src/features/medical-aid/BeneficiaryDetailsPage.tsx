import Share from 'lucide-react-native/icons/share';
import { StyleSheet, View } from 'react-native';
import { injected } from '../../core/injected';
import { colour, getColor } from '../../core/style';
import { getString, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { IconButton } from '../../kit/IconButton';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { RowNumber } from '../../kit/lists/RowNumber';
import { Skeleton } from '../../kit/loading/Skeleton';
import { SkeletonBlock } from '../../kit/loading/SkeletonBlock';
import { Page } from '../../kit/Page';
import { listColumn } from '../../kit/theme/layout';
import { loadFamily, MedicalAidBloc } from '../member';
import { MembershipCard } from '../member/views';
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
      <View style={[listColumn, styles.head, { borderColor: colour('line') }]}>
        <MembershipCard />
      </View>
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

const styles = StyleSheet.create({
  waiting: { padding: 20 },
  head: { padding: 20, paddingTop: 0, borderBottomWidth: 1 },
});
