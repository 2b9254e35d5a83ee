import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Address } from '../../../clients/product/places/Address';
import type { ProviderLocatorItem } from '../../../clients/product/providers/ProviderLocatorCategory';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { type Asking, usePage } from '../../../core/Nav';
import { matchesSearch, toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { SearchWidget } from '../../../forms/pickers/SearchWidget';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Load } from '../../../kit/Load';
import { ListRow } from '../../../kit/lists/ListRow';
import { RowList } from '../../../kit/lists/RowList';
import { Page } from '../../../kit/Page';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { Text } from '../../../kit/Text';
import { listColumn } from '../../../kit/theme/layout';
import { ChosenRow } from './ChosenRow';
import { nearbyProviders } from './nearbyProviders';
import { openProvider } from './openProvider';

/** True when the member wants to choose another kind of provider. */
export const PROVIDERS = '/provider-locator-results' as Asking<boolean>;

interface Props {
  item: ProviderLocatorItem;
  place: Address;
}

/** The network's practices near a place. */
export const ProviderLocatorResultsPage = ({ item, place }: Props) => (
  <Page appBar={<AppBarWidget title={getString().carescout} />} scrolls={false} flush>
    <Load from={nearbyProviders} of={{ code: item.code, mapping: item.mapping, place }}>
      {(providers) =>
        providers.length === 0 ? (
          <EmptySection message="No network providers found" />
        ) : (
          <Results item={item} place={place} providers={providers} />
        )
      }
    </Load>
  </Page>
);

function Results({ item, place, providers }: Props & { providers: readonly Provider[] }) {
  const { close } = usePage(PROVIDERS);
  const [wanted, setWanted] = useState('');
  const found = providers.filter(({ name, companyName, practiceNumber, line2 }) =>
    matchesSearch(wanted, name, companyName, practiceNumber, line2),
  );
  return (
    <RowList
      items={found}
      keyOf={({ id }) => id}
      header={
        <View style={[listColumn, styles.head]}>
          <SearchWidget
            hint="Search this list"
            callback={([text]) => setWanted(text)}
            header={
              <View>
                <Text>Results for</Text>
                <ChosenRow text={item.displayName} onPress={() => close(true)} />
                <ChosenRow text={place.name} onPress={() => close()} />
              </View>
            }
          />
        </View>
      }
      nothing={<EmptySection message={getString().noResults} />}
      row={(provider) => (
        <ListRow
          title={toSentenceCase(provider.name)}
          description={provider.line2}
          onPress={() => openProvider('/healthcare-provider', provider)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ head: { paddingHorizontal: 20, paddingBottom: 10 } });
