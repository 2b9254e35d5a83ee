import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Address } from '../../../clients/product/places/Address';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { icons } from '../../../core/icons';
import type { Specialty } from '../../../core/models/Specialty';
import { useObserver } from '../../../core/Observer';
import { getColor } from '../../../core/style';
import { matchesSearch, toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { ChipsWidget } from '../../../forms/pickers/ChipsWidget';
import { SearchWidget } from '../../../forms/pickers/SearchWidget';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../../kit/Load';
import { ListRow } from '../../../kit/lists/ListRow';
import { RowList } from '../../../kit/lists/RowList';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { Page } from '../../../kit/Page';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { listColumn } from '../../../kit/theme/layout';
import { useRequest } from '../useRequest';
import { LocationWidget } from './LocationWidget';
import { nearbyProviders } from './nearbyProviders';
import { openProvider } from './openProvider';
import { choosePlace, searchPlace } from './searchPlace';

const ELSEWHERE = 'Please try a different area';

const filters: Readonly<Record<string, (provider: Provider) => boolean>> = {
  'Out of Network': () => true,
  'In Network': ({ isInNetwork }) => isInNetwork,
  Bookable: ({ isBookable }) => isBookable,
};

interface Props {
  specialty: Specialty;
  /** The first place to search near. */
  place: Address;
}

/** Keeps the current results when a search near another place finds nothing. */
function useNearby({ specialty: { code }, place: first }: Props) {
  const place = useObserver(searchPlace);
  const [loaded, tryAgain] = useLoaded(nearbyProviders, { code, place: first });
  const [moved, setMoved] = useState<readonly Provider[] | null>(null);
  const { ask, waiting } = useRequest();
  const move = async (next: Address) => {
    const found = await ask(() => nearbyProviders({ code, place: next }), { text: getString().loadingProviders });
    if (!found) return;
    if (found.length === 0) return void AlertPage.showFailure(getString().noResults, ELSEWHERE);
    searchPlace.setValue(next);
    setMoved(found);
  };
  return { place, providers: moved ?? loaded, tryAgain, move, waiting };
}

export function ProviderResultsPage(props: Props) {
  const { place, providers, tryAgain, move, waiting } = useNearby(props);
  return (
    <LoadingPage {...waiting}>
      <Page
        flush
        scrolls={false}
        appBar={
          <AppBarWidget
            title={getString().carescout}
            showHelpButton={false}
            backgroundColor={getColor('ProviderResultsPage', 'color1')}
          />
        }
        band={
          <LocationWidget
            label={toSentenceCase(props.specialty.name)}
            place={place}
            callback={(chosen) => void move(chosen)}
          />
        }
      >
        {typeof providers === 'string' ? (
          <LoadState state={providers} onRetry={tryAgain} text={getString().loadingProviders} />
        ) : providers.length === 0 ? (
          <EmptySection
            title={getString().noResults}
            message={ELSEWHERE}
            label={getString().setNewArea}
            onPress={() => void choosePlace().then((chosen) => chosen && move(chosen))}
          />
        ) : (
          <Results providers={providers} />
        )}
      </Page>
    </LoadingPage>
  );
}

function Results({ providers }: { providers: readonly Provider[] }) {
  const [wanted, setWanted] = useState('');
  const [chip, setChip] = useState('');
  const found = providers.filter(filters[chip] ?? (() => true)).filter(({ name }) => matchesSearch(wanted, name));
  const choose = (chips: readonly string[]) => setChip(chips.find((title) => title !== chip) ?? chip);
  return (
    <RowList
      items={found}
      keyOf={({ id }) => id}
      header={
        <View style={[listColumn, styles.head]}>
          <SearchWidget
            hint="Search this list"
            callback={([text]) => setWanted(text)}
            chips={
              <ChipsWidget
                items={Object.keys(filters).map((title) => ({ title }))}
                selected={[chip]}
                onChanged={choose}
              />
            }
          />
        </View>
      }
      nothing={<EmptySection message={getString().noResults} />}
      row={(provider) => {
        const { name, line2, distance } = provider;
        return (
          <ListRow
            sharesIcon
            icon={icons.person}
            title={toSentenceCase(name)}
            description={[line2, distanceText(distance)].filter(Boolean).join(' · ')}
            onPress={() => openProvider('/provider-results', provider)}
          />
        );
      }}
    />
  );
}

/** Null when the distance is unknown. */
const distanceText = (kilometres: number | null): string | null =>
  kilometres === null ? null : kilometres < 1 ? 'less than 1 km' : `${kilometres.toFixed(1)} km`;

const styles = StyleSheet.create({ head: { paddingHorizontal: 20, paddingBottom: 10 } });
