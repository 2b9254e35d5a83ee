import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getClaimsV2 } from '../../clients/product/claims';
import type { Claim } from '../../clients/product/claims/Claim';
import { DateUtil } from '../../core/dates';
import { Nav } from '../../core/Nav';
import { NoResultsWidget } from '../../forms/lists/NoResultsWidget';
import { DateRangeWidget } from '../../forms/pickers/DateRangeWidget';
import { addDays, type Day, today } from '../../forms/pickers/days';
import { SearchWidget } from '../../forms/pickers/SearchWidget';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { SimpleListWidget } from '../../kit/lists/SimpleListWidget';
import { Page } from '../../kit/Page';
import { Nothing } from '../../kit/prompts/Nothing';
import { listColumn } from '../../kit/theme/layout';
import { MedicalAidBloc } from '../member';
import { DependantClaimsDetailsPage } from './DependantClaimsDetailsPage';
import { isFound, standingOf } from './judgeClaim';

const PERIOD = 90;

/** The claims of one beneficiary, the signed-in one without a code. */
export function DependantClaimsPage({ code = MedicalAidBloc.beneficiaryNumber }: { code?: string | null }) {
  const [period, setPeriod] = useState({ start: addDays(today(), -PERIOD), end: today() });
  const [wanted, setWanted] = useState('');
  const choose = (one: Day, other: Day) =>
    setPeriod(one < other ? { start: one, end: other } : { start: other, end: one });
  const load = async () => {
    const claims = await getClaimsV2(period.end, period.start);
    return claims.filter(({ patient }) => patient.beneficiaryNumber === code);
  };
  const [claims, tryAgain] = useLoaded(load, `${period.start} ${period.end}`);
  const isThere = typeof claims !== 'string' && claims.length > 0;
  return (
    <Page
      flush
      scrolls={false}
      appBar={<AppBarWidget title="Claims" />}
      pinned={
        isThere && <WideButtonPrimarySolid label="New claim" onPress={() => void Nav.push('/add-claim-instruction')} />
      }
    >
      {typeof claims === 'string' && <LoadState state={claims} onRetry={tryAgain} />}
      {isThere && (
        <ClaimList claims={claims.filter((claim) => isFound(claim, wanted))}>
          <SearchWidget
            text={wanted}
            header={<DateRangeWidget startDate={period.start} endDate={period.end} callback={choose} />}
            callback={([text]) => setWanted(text)}
          />
        </ClaimList>
      )}
      {typeof claims !== 'string' && !isThere && <NoResultsWidget {...period} callback={choose} />}
    </Page>
  );
}

interface ListProps {
  claims: readonly Claim[];
  /** Above the rows. */
  children: ReactNode;
}

const ClaimList = ({ claims, children }: ListProps) => (
  <SimpleListWidget
    itemCount={claims.length}
    header={<View style={[listColumn, styles.head]}>{children}</View>}
    nothing={<Nothing message="No claims found" />}
    rowBuilder={(index) => {
      const claim = claims[index];
      if (!claim) return null;
      return (
        <ListRow
          title={claim.provider.practiceDisplay ?? ''}
          description={`Date: ${DateUtil.timestampToDate(Date.parse(claim.paymentDate))}`}
          status={standingOf(claim)}
          onPress={() => void Nav.push('/claim-details', <DependantClaimsDetailsPage claim={claim} />)}
        />
      );
    }}
  />
);

const styles = StyleSheet.create({ head: { padding: 20 } });
