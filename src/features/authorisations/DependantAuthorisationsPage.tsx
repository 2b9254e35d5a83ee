import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AuthorisationV2 } from '../../clients/administrator/authorisations/AuthorisationV2';
import { getAuthorisationsV2 } from '../../clients/administrator/treatments';
import { addDays, DateRange, today } from '../../core/days';
import { icons } from '../../core/icons';
import type { DependantCode } from '../../core/memberNumber';
import { Nav } from '../../core/Nav';
import { greyBottomBorder } from '../../core/style';
import { toSentenceCase } from '../../core/utils';
import { NoResultsWidget } from '../../forms/lists/NoResultsWidget';
import { PeriodState } from '../../forms/lists/PeriodState';
import { ChipsWidget } from '../../forms/pickers/ChipsWidget';
import { DateRangeWidget } from '../../forms/pickers/DateRangeWidget';
import { SearchWidget } from '../../forms/pickers/SearchWidget';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { listColumn } from '../../kit/theme/layout';
import { AuthorisationsDetailPage } from './AuthorisationsDetailPage';
import { authorisationMatches, authorisationStatusKind, authorisedPeriod, numberOf, placesOf } from './describe';
import { NoResultsTextWidget } from './NoResultsTextWidget';
import { Patient } from './Patient';

const chips = ['Declined', 'Pending', 'Approved'].map((title) => ({ title }));

async function loadAuthorisations({ code, period }: { code: DependantCode | null; period: DateRange }) {
  const family = await getAuthorisationsV2(period);
  return family.filter(({ dependentCode }) => dependentCode === code);
}

/** One beneficiary's authorisations. Starts with the last three months. */
export function DependantAuthorisationsPage({ code }: { code: DependantCode | null }) {
  const [chosen, setChosen] = useState<DateRange | null>(null);
  const period = chosen ?? DateRange.order(addDays(today(), -89), today());
  // 90 days with today start 89 days ago. Until she picks dates, the page shows the day 90 days ago.
  const shown = chosen ?? DateRange.order(addDays(today(), -90), today());
  // Typing clears the chips, and choosing chips clears the text.
  const [wanted, setWanted] = useState<{ text: string; chips: readonly string[] }>({ text: '', chips: [] });
  const asked = { code, period };
  const [authorisations, tryAgain] = useLoaded(loadAuthorisations, asked);
  const hasAnswer = typeof authorisations !== 'string';
  const create = () => void Nav.push('/request-hospital-authorisations');
  return (
    <Page
      flush
      scrolls={false}
      appBar={<AppBarWidget title="Authorisations" />}
      pinned={hasAnswer && <WideButtonPrimarySolid label="Create authorisation" onPress={create} />}
    >
      {/* Also while loading, so that nothing moves when the list comes. */}
      <View style={greyBottomBorder()}>
        <View style={[listColumn, styles.patient]}>
          <Patient code={code} />
        </View>
      </View>
      {!hasAnswer && <PeriodState period={shown} callback={setChosen} state={authorisations} onRetry={tryAgain} />}
      {hasAnswer && authorisations.length === 0 && (
        <NoResultsWidget period={period} callback={setChosen} advice="Please try other dates" />
      )}
      {hasAnswer && authorisations.length > 0 && (
        <AuthorisationList
          authorisations={authorisations}
          wanted={[wanted.text, ...wanted.chips].filter(Boolean)}
          onOpen={(tapped) => void Nav.push('/authorisation-details', <Details tapped={tapped} asked={asked} />)}
        >
          <SearchWidget
            text={wanted.text}
            callback={([text]) => setWanted({ text, chips: [] })}
            header={<DateRangeWidget period={shown} callback={setChosen} />}
            chips={
              <ChipsWidget
                items={chips}
                selected={wanted.chips}
                onChanged={(titles) => setWanted({ text: '', chips: titles })}
              />
            }
          />
        </AuthorisationList>
      )}
    </Page>
  );
}

/** Asks again like the list: members wait here for the scheme's decision. */
function Details({ tapped, asked }: { tapped: AuthorisationV2; asked: Parameters<typeof loadAuthorisations>[0] }) {
  const [listed] = useLoaded(loadAuthorisations, asked);
  const reference = tapped.callerReferenceNumber;
  const latest = typeof listed !== 'string' && listed.find((one) => one.callerReferenceNumber === reference);
  return <AuthorisationsDetailPage authorisation={(reference && latest) || tapped} />;
}

interface ListProps {
  authorisations: readonly AuthorisationV2[];
  /** An authorisation is listed when it contains one of these texts. */
  wanted: readonly string[];
  onOpen: (authorisation: AuthorisationV2) => void;
  children: ReactNode;
}

function AuthorisationList({ authorisations, wanted, onOpen, children }: ListProps) {
  const found = authorisations.filter((authorisation) => authorisationMatches(authorisation, wanted));
  return (
    <RowList
      items={found}
      keyOf={numberOf}
      header={
        <View style={[listColumn, styles.head]}>
          {children}
          {found.length === 0 && <NoResultsTextWidget icon={icons.nothingFound} searchText={wanted.join(', ')} />}
        </View>
      }
      row={(authorisation) => <AuthorisationRow authorisation={authorisation} onPress={() => onOpen(authorisation)} />}
    />
  );
}

function AuthorisationRow({ authorisation, onPress }: { authorisation: AuthorisationV2; onPress: () => void }) {
  const { doctor, place } = placesOf(authorisation);
  const number = numberOf(authorisation);
  const [title = '', description] = [doctor, authorisation.rfaDescription].flatMap((text) => text || []);
  return (
    <ListRow
      title={title}
      description={description}
      status={{ kind: authorisationStatusKind(authorisation), label: toSentenceCase(authorisation.status) }}
      onPress={onPress}
    >
      <Text>{authorisedPeriod(authorisation)}</Text>
      {place && <Text numberOfLines={2}>{place}</Text>}
      {number && <Text numberOfLines={1}>{`No. ${number}`}</Text>}
    </ListRow>
  );
}

const styles = StyleSheet.create({
  patient: { paddingVertical: 15, paddingHorizontal: 20 },
  head: { paddingHorizontal: 20, paddingBottom: 20 },
});
