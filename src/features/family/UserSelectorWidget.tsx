import { useEffect } from 'react';
import { logPath } from '../../core/log/journey';
import type { User } from '../../core/models/User';
import { Nav, usePage } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { ChoicePage } from '../../forms/wizard/ChoicePage';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { CommunityManager, displayName } from './CommunityManager';

async function everybody(): Promise<User[]> {
  const { primaryUser } = Variables;
  return [...(primaryUser ? [primaryUser] : []), ...(await CommunityManager.getUsers())];
}

interface Props {
  question?: string;
  callback?: (user: User) => void;
}

/** The member or one of the people whom they look after. Closes with the person, unless a callback takes them. */
export function UserSelectorWidget({ question = 'Select user', callback }: Props) {
  const { close } = usePage();
  useEffect(() => void logPath(UserSelectorWidget.path), []);
  return (
    <ChoicePage
      title="Users"
      appBar={<AppBarWidget title="Users" showHelpButton={false} />}
      question={question}
      from={everybody}
      nameOf={displayName}
      onChosen={callback ?? close}
    />
  );
}

UserSelectorWidget.path = '/user-selector';

/** Null when the member goes back. */
UserSelectorWidget.getUser = (question?: string): Promise<User | null> =>
  Nav.push<User>(UserSelectorWidget.path, <UserSelectorWidget question={question} />);
