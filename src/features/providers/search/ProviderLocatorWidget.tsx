import { StyleSheet, View } from 'react-native';
import { getProviderLocatorCategories } from '../../../clients/product/providers';
import type {
  ProviderLocatorCategory,
  ProviderLocatorItem,
} from '../../../clients/product/providers/ProviderLocatorCategory';
import { logData } from '../../../core/log/usageLog';
import { Nav } from '../../../core/Nav';
import { getColor } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Banner } from '../../../kit/drawings/Banner';
import { LoadPage } from '../../../kit/LoadPage';
import { CustomPlainListWidget } from '../../../kit/lists/CustomPlainListWidget';
import { ListHeaderWidget } from '../../../kit/lists/ListHeaderWidget';
import { Page } from '../../../kit/Page';
import { SearchLocation } from './SearchLocation';

const search = (item: ProviderLocatorItem) => void Nav.push('/search-location', <SearchLocation item={item} />);

/** Skips the list of types when there is only one. */
function openCategory({ items }: ProviderLocatorCategory): void {
  const [first, ...others] = items ?? [];
  if (first && others.length === 0) search(first);
  else void Nav.push('/provider-locator', <ProviderTypes items={items ?? []} />);
}

function openType(item: ProviderLocatorItem): void {
  const { mapping, ...kind } = item.toMap();
  void logData('/carescout', kind);
  search(item);
}

const LocatorBar = () => (
  <AppBarWidget
    title={getString().carescout}
    backgroundColor={getColor('ProviderLocatorLocationChooser', 'color1')}
    showHelpButton={false}
  />
);

export const ProviderLocatorWidget = () => (
  <LoadPage appBar={<LocatorBar />} from={getProviderLocatorCategories}>
    {(categories) => (
      <>
        <View style={styles.banner}>
          <Banner asset="assets/images/find_provider_header.jpg" />
        </View>
        <ListHeaderWidget title="Select a category" />
        <CustomPlainListWidget
          items={categories.map((category) => ({
            title: category.title ?? '',
            description: '',
            callback: () => openCategory(category),
          }))}
        />
      </>
    )}
  </LoadPage>
);

const ProviderTypes = ({ items }: { items: readonly ProviderLocatorItem[] }) => (
  <Page flush appBar={<LocatorBar />}>
    <ListHeaderWidget title="Select a provider type" />
    <CustomPlainListWidget
      items={items.map((item) => ({ title: item.displayName ?? '', description: '', callback: () => openType(item) }))}
    />
  </Page>
);

const styles = StyleSheet.create({ banner: { paddingHorizontal: 20, paddingBottom: 20 } });
