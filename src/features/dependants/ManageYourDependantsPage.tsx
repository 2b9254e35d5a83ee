import { Nav } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Load } from '../../kit/Load';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowNumber } from '../../kit/lists/RowNumber';
import { SimpleListWidget } from '../../kit/lists/SimpleListWidget';
import { Page } from '../../kit/Page';
import { loadFamily } from '../member';
import { PrincipalMemberWidget } from '../member/views';
import { OnlyMainMember } from './OnlyMainMember';
import { removeDependant } from './removing/removeDependant';

const PRINCIPAL = '00';
const TITLE = 'Dependants';

/** The family, with the ways to add and to remove a dependant. */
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
        <SimpleListWidget
          header={<ListHeaderWidget title="Manage your dependants" />}
          itemCount={entry.length}
          rowBuilder={(index) => {
            const { id = null, shortName = '', active } = entry[index]?.resource ?? {};
            return (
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
                      onPress={() => removeDependant(id, shortName)}
                    />
                  ) : undefined
                }
              />
            );
          }}
        />
      )}
    </Load>
  </Page>
);
