import { useEffect } from 'react';
import { logPath } from '../../core/log/usageLog';
import type { User } from '../../core/models/User';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { toInitials } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { RowNumber } from '../../kit/lists/RowNumber';
import { InlineSkeletonRows } from '../../kit/loading/SkeletonRows';
import { Page } from '../../kit/Page';
import { codeOf, firstNames, fullName, useCommunity } from './community';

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
  const { people: others, isLoading } = useCommunity();
  const { primaryUser } = Variables;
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
        footer={isLoading ? <InlineSkeletonRows /> : undefined}
      />
    </Page>
  );
}

UserSelectorWidget.path = '/user-selector' as Asking<User>;

/** Null when the member goes back. */
UserSelectorWidget.getUser = (question?: string): Promise<User | null> =>
  Nav.push(UserSelectorWidget.path, <UserSelectorWidget question={question} />);
