import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Address } from '../../../clients/product/places/Address';
import type { ProviderLocatorItem } from '../../../clients/product/providers/ProviderLocatorCategory';
import { logData } from '../../../core/log/usageLog';
import { Nav, usePage } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { SearchWidget } from '../../../forms/pickers/SearchWidget';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Page } from '../../../kit/Page';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { listColumn } from '../../../kit/theme/layout';
import { useDebounced } from '../../../kit/useDebounced';
import { ChosenRow } from './ChosenRow';
import { LocationSearchWidget } from './LocationSearchWidget';
import { PROVIDERS, ProviderLocatorResultsPage } from './ProviderLocatorResultsPage';

const DEBOUNCE = 300;

export function SearchLocation({ item }: { item: ProviderLocatorItem }) {
  const { close } = usePage();
  const [typed, setTyped] = useState('');
  const wanted = useDebounced(typed, DEBOUNCE);
  const search = async (place: Address | null) => {
    if (place) {
      const page = <ProviderLocatorResultsPage item={item} place={place} />;
      const wantsOtherType = await Nav.push(PROVIDERS, page);
      if (wantsOtherType) close();
      return;
    }
    const { noResults } = getString();
    void logData('/healthcare-provider-location', noResults);
    await AlertPage.showFailure(noResults, 'Could not get address\nPlease try again');
    close();
  };
  return (
    <Page appBar={<AppBarWidget title={getString().carescout} />} scrolls={false} flush>
      <View style={[listColumn, styles.head]}>
        <SearchWidget
          hint="Enter a location to search for"
          minLength={3}
          header={<ChosenRow text={item.displayName} onPress={() => close()} />}
          callback={([text]) => setTyped(text)}
        />
      </View>
      <LocationSearchWidget text={wanted} callback={(place) => void search(place)} />
    </Page>
  );
}

const styles = StyleSheet.create({ head: { padding: 20 } });
