import { useEffect } from 'react';
import { logPath } from '../../core/log/usageLog';
import type { User } from '../../core/models/User';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { toInitials } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { useLoaded } from '../../kit/Load';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { RowNumber } from '../../kit/lists/RowNumber';
import { InlineSkeletonRows } from '../../kit/loading/SkeletonRows';
import { useStaleContent } from '../../kit/loading/StaleContent';
import { Page } from '../../kit/Page';
import { CommunityManager, codeOf, firstNames, fullName } from './CommunityManager';

interface Props {
  question?: string;
  /** Also receives a first name that is unique in the list. */
  callback?: (user: User, name: string) => void;
}

/**
 * Chooses the member or one of her people. Closes with the person, unless there is a callback. Those whom the phone knows
 * can be chosen at once: the administrator may be slow.
 */
export function UserSelectorWidget({ question = 'Select user', callback }: Props) {
  const { close } = usePage(UserSelectorWidget.path);
  const [community, tryAgain] = useLoaded(CommunityManager.getCommunity, null, 'fresh');
  const isKnown = typeof community !== 'string';
  useStaleContent(isKnown ? community.trouble : null, tryAgain);
  const { primaryUser } = Variables;
  const others = isKnown ? community.people : CommunityManager.onPhone();
  const people = primaryUser ? [primaryUser, ...others] : others;
  useEffect(() => void logPath(UserSelectorWidget.path), []);
  return (
    <Page appBar={<AppBarWidget title="Users" showHelpButton={false} />} scrolls={false} flush>
      <RowList
        header={<ListHeaderWidget title={question} />}
        items={people}
        keyOf={fullName}
        row={(person) => {
          const start = <RowNumber number={codeOf(person) || toInitials(fullName(person))} />;
          const name = firstNames(people)[people.indexOf(person)] ?? '';
          const choose = () => (callback ? callback(person, name) : close(person));
          return <ListRow start={start} title={fullName(person)} onPress={choose} />;
        }}
        footer={isKnown ? undefined : <InlineSkeletonRows />}
      />
    </Page>
  );
}

UserSelectorWidget.path = '/user-selector' as Asking<User>;

/** Null when the member goes back. */
UserSelectorWidget.getUser = (question?: string): Promise<User | null> =>
  Nav.push(UserSelectorWidget.path, <UserSelectorWidget question={question} />);
