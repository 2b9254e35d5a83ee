import { Nav } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { Page } from '../../kit/Page';

const ways = [
  ['View hospital authorisations', '/authorisation-page'],
  ['Request hospital authorisations', '/request-hospital-authorisations'],
  ['View chronic authorisations', '/chronic-authorisations-select-dependant'],
  ['Request chronic authorisations', '/request-chronic-authorisations'],
] as const;

export const AuthorisationsOptionsPage = () => (
  <Page flush scrolls={false} appBar={<AppBarWidget title="Authorisations" />}>
    <RowList
      header={<ListHeaderWidget title="Select an option" subtitle="What would you like to do?" />}
      items={ways}
      keyOf={([, route]) => route}
      row={([title, route]) => <ListRow title={title} onPress={() => void Nav.push(route)} />}
    />
  </Page>
);
