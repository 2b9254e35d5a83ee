import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getClaimsV2 } from '../../clients/product/claims';
import type { Claim } from '../../clients/product/claims/Claim';
import { addDays, DateRange, formatDay, today } from '../../core/days';
import type { DependantCode } from '../../core/memberNumber';
import { Nav } from '../../core/Nav';
import { NoResultsWidget } from '../../forms/lists/NoResultsWidget';
import { PeriodState } from '../../forms/lists/PeriodState';
import { DateRangeWidget } from '../../forms/pickers/DateRangeWidget';
import { SearchWidget } from '../../forms/pickers/SearchWidget';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { Page } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { listColumn } from '../../kit/theme/layout';
import { getBeneficiaryNumber } from '../member';
import { claimMatches, itemsStatus } from './claimStatus';
import { DependantClaimsDetailsPage } from './DependantClaimsDetailsPage';

const PERIOD = 90;

async function loadClaims({ code, period }: { code: DependantCode | null; period: DateRange }): Promise<Claim[]> {
  const whose = code ?? (await getBeneficiaryNumber());
  return (await getClaimsV2(period)).filter(({ patient }) => patient.beneficiaryNumber === whose);
}

export function DependantClaimsPage({ code = null }: { code?: DependantCode | null }) {
  const [chosen, setChosen] = useState<DateRange | null>(null);
  const period = chosen ?? DateRange.order(addDays(today(), -PERIOD), today());
  const [wanted, setWanted] = useState('');
  const [claims, tryAgain] = useLoaded(loadClaims, { code, period });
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
      {typeof claims === 'string' && (
        <PeriodState period={period} callback={setChosen} state={claims} onRetry={tryAgain} />
      )}
      {isThere && (
        <ClaimList claims={claims.filter((claim) => claimMatches(claim, wanted))}>
          <SearchWidget
            text={wanted}
            header={<DateRangeWidget period={period} callback={setChosen} />}
            callback={([text]) => setWanted(text)}
          />
        </ClaimList>
      )}
      {typeof claims !== 'string' && !isThere && <NoResultsWidget period={period} callback={setChosen} />}
    </Page>
  );
}

interface ListProps {
  claims: readonly Claim[];
  children: ReactNode;
}

const ClaimList = ({ claims, children }: ListProps) => (
  <RowList
    items={claims}
    keyOf={({ claimNumber }) => claimNumber}
    header={<View style={[listColumn, styles.head]}>{children}</View>}
    nothing={<EmptySection message="No claims found" />}
    row={(claim) => (
      <ListRow
        title={claim.provider.practiceDisplay ?? ''}
        description={`Date: ${formatDay(claim.paymentDate)}`}
        status={itemsStatus(claim)}
        onPress={() => void Nav.push('/claim-details', <DependantClaimsDetailsPage claim={claim} />)}
      />
    )}
  />
);

const styles = StyleSheet.create({ head: { paddingHorizontal: 20, paddingBottom: 20 } });
