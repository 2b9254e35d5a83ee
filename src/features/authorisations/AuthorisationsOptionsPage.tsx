import { Nav } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { SimpleListWidget } from '../../kit/lists/SimpleListWidget';
import { Page } from '../../kit/Page';

const ways = [
  ['View hospital authorisations', '/authorisation-page'],
  ['Request hospital authorisations', '/request-hospital-authorisations'],
  ['View chronic authorisations', '/chronic-authorisations-select-dependant'],
  ['Request chronic authorisations', '/request-chronic-authorisations'],
] as const;

/** All that can be done about authorisations. */
export const AuthorisationsOptionsPage = () => (
  <Page flush scrolls={false} appBar={<AppBarWidget title="Authorisations" />}>
    <SimpleListWidget
      header={<ListHeaderWidget title="Select an option" subtitle="What would you like to do?" />}
      itemCount={ways.length}
      rowBuilder={(index) => {
        const [title = '', route = ''] = ways[index] ?? [];
        return <ListRow title={title} onPress={() => void Nav.push(route)} />;
      }}
    />
  </Page>
);
