import { useEffect } from 'react';
import { logPath } from '../../core/log/usageLog';
import type { User } from '../../core/models/User';
import { Nav, usePage } from '../../core/Nav';
import { toInitials } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { RowNumber } from '../../kit/lists/RowNumber';
import { useStaleContent } from '../../kit/loading/StaleContent';
import { Page } from '../../kit/Page';
import { type Community, CommunityManager, codeOf, displayName, firstNames } from './CommunityManager';

async function everybody(): Promise<Community> {
  const { primaryUser } = Variables;
  const { people, trouble } = await CommunityManager.getCommunity();
  return { people: [...(primaryUser ? [primaryUser] : []), ...people], trouble };
}

interface Props {
  question?: string;
  /** Also receives a first name that is unique in the list. */
  callback?: (user: User, name: string) => void;
}

/** Chooses the member or one of her people. Closes with the person, unless there is a callback. */
export function UserSelectorWidget({ question = 'Select user', callback }: Props) {
  const { close } = usePage();
  const [community, tryAgain] = useLoaded(everybody, null, 'fresh');
  useStaleContent(typeof community === 'string' ? null : community.trouble, tryAgain);
  useEffect(() => void logPath(UserSelectorWidget.path), []);
  return (
    <Page appBar={<AppBarWidget title="Users" showHelpButton={false} />} scrolls={false} flush>
      {typeof community === 'string' ? (
        <LoadState state={community} onRetry={tryAgain} />
      ) : (
        <RowList
          header={<ListHeaderWidget title={question} />}
          items={community.people}
          keyOf={displayName}
          row={(person) => {
            const start = <RowNumber number={codeOf(person) || toInitials(displayName(person))} />;
            const name = firstNames(community.people)[community.people.indexOf(person)] ?? '';
            const choose = () => (callback ? callback(person, name) : close(person));
            return <ListRow start={start} title={displayName(person)} onPress={choose} />;
          }}
        />
      )}
    </Page>
  );
}

UserSelectorWidget.path = '/user-selector';

/** Null when the member goes back. */
UserSelectorWidget.getUser = (question?: string): Promise<User | null> =>
  Nav.push<User>(UserSelectorWidget.path, <UserSelectorWidget question={question} />);
