import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getProvidersByDiscipline } from '../../../clients/administrator/locator';
import type { Address } from '../../../clients/product/places/Address';
import type { ProviderLocatorItem } from '../../../clients/product/providers/ProviderLocatorCategory';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { logData } from '../../../core/log/journey';
import { Nav, usePage } from '../../../core/Nav';
import { toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { SearchWidget } from '../../../forms/pickers/SearchWidget';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { DorvCardWidget } from '../../../kit/cards/DorvCardWidget';
import { Load } from '../../../kit/Load';
import { SimpleListWidget } from '../../../kit/lists/SimpleListWidget';
import { Page } from '../../../kit/Page';
import { Nothing } from '../../../kit/prompts/Nothing';
import { Text } from '../../../kit/Text';
import { listColumn } from '../../../kit/theme/layout';
import { MedicalAidBloc } from '../../member';
import { ChosenRow } from './ChosenRow';
import { ProviderContactPage } from './ProviderContactPage';

interface Props {
  item: ProviderLocatorItem;
  place: Address;
}

/** "014,015" is two codes, nothing is none. */
const codesIn = (text: string | null): string[] => (text ? text.split(',') : []);

async function nearbyProviders({ item, place }: Props): Promise<Provider[]> {
  await MedicalAidBloc.instance.loadCoverage();
  return getProvidersByDiscipline({
    disciplineCodes: codesIn(item.code),
    latitude: place.latitude,
    longitude: place.longitude,
    networkType: codesIn(item.mapping),
    optionCode: MedicalAidBloc.currentCoverage?.resource?.grouping?.plan ?? null,
  });
}

const isFound = ({ name, companyName, practiceNumber, line2 }: Provider, wanted: string): boolean =>
  [name, companyName, practiceNumber, line2].some((text) => text?.toLowerCase().includes(wanted));

function open(provider: Provider): void {
  void logData('/healthcare-provider', provider.toMap());
  void Nav.push('/booking-reasons', <ProviderContactPage provider={provider} />);
}

/** The network's practices near a place. Closes with true when the member wants another kind of provider. */
export const ProviderLocatorResultsPage = ({ item, place }: Props) => (
  <Page appBar={<AppBarWidget title={getString().carescout} />} scrolls={false} flush>
    <Load from={nearbyProviders} of={{ item, place }}>
      {(providers) =>
        providers.length === 0 ? (
          <Nothing message="No network providers found" />
        ) : (
          <Results item={item} place={place} providers={providers} />
        )
      }
    </Load>
  </Page>
);

function Results({ item, place, providers }: Props & { providers: readonly Provider[] }) {
  const { close } = usePage();
  const [wanted, setWanted] = useState('');
  const found = providers.filter((provider) => isFound(provider, wanted));
  return (
    <SimpleListWidget
      itemCount={found.length}
      header={
        <View style={[listColumn, styles.head]}>
          <SearchWidget
            hint="Search this list"
            callback={([text]) => setWanted(text.trim().toLowerCase())}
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
      nothing={<Nothing message={getString().noResults} />}
      rowBuilder={(index) => {
        const provider = found[index];
        if (!provider) return null;
        return (
          <DorvCardWidget
            label={toSentenceCase(provider.name)}
            description={provider.line2 ?? undefined}
            onPress={() => open(provider)}
          />
        );
      }}
    />
  );
}

const styles = StyleSheet.create({ head: { padding: 20, paddingBottom: 10 } });
