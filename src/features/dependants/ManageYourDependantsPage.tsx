import { PRINCIPAL } from '../../core/memberNumber';
import { Nav } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Load } from '../../kit/Load';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { RowNumber } from '../../kit/lists/RowNumber';
import { Page } from '../../kit/Page';
import { loadFamily } from '../member';
import { PrincipalMemberWidget } from '../member/views';
import { OnlyMainMember } from './OnlyMainMember';
import { openRemoval } from './removing/openRemoval';

const TITLE = 'Dependants';

export const ManageYourDependantsPage = () => (
  <PrincipalMemberWidget
    title={TITLE}
    principalBuilder={() => <Family />}
    dependantBuilder={() => <OnlyMainMember />}
  />
);

const Family = () => (
  <Page
    appBar={<AppBarWidget title={TITLE} />}
    scrolls={false}
    flush
    pinned={<WideButtonPrimarySolid label="Add dependant" onPress={() => void Nav.push('/add-dependant')} />}
  >
    <Load from={loadFamily}>
      {({ entry }) => (
        <RowList
          header={<ListHeaderWidget title="Manage your dependants" />}
          items={entry}
          keyOf={({ resource }) => resource.id}
          row={({ resource: { id, shortName, active } }) => (
            <ListRow
              start={<RowNumber number={id} />}
              title={shortName}
              description={active ? 'Active' : 'Inactive'}
              end={
                id && id !== PRINCIPAL ? (
                  <LinkButton
                    removes
                    label="Remove"
                    spoken={`Remove ${shortName}`}
                    onPress={() => openRemoval(id, shortName)}
                  />
                ) : undefined
              }
            />
          )}
        />
      )}
    </Load>
  </Page>
);
