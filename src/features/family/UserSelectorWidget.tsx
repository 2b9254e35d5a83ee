import { useEffect, useState } from 'react';
import { logPath } from '../../core/log/journey';
import type { User } from '../../core/models/User';
import { Nav, usePage } from '../../core/Nav';
import { getString, Variables } from '../../core/Variables';
import { OptionsWizardPage } from '../../forms/wizard/OptionsWizardPage';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { CommunityManager, displayName } from './CommunityManager';

const TITLE = 'Users';

async function everybody(): Promise<User[]> {
  const { primaryUser } = Variables;
  return [...(primaryUser ? [primaryUser] : []), ...(await CommunityManager.getUsers())];
}

/** The member or one of the people whom they look after. Closes with the person, unless a callback takes them. */
export function UserSelectorWidget({ callback }: { callback?: (user: User) => void }) {
  const { close } = usePage();
  const [people, tryAgain] = useLoaded(everybody);
  const [chosen, setChosen] = useState(-1);
  useEffect(() => void logPath(UserSelectorWidget.path), []);
  const appBar = <AppBarWidget title={TITLE} showHelpButton={false} />;
  if (typeof people === 'string') {
    return (
      <Page appBar={appBar} scrolls={false} flush>
        <LoadState state={people} onRetry={tryAgain} />
      </Page>
    );
  }
  const choose = () => {
    const person = people[chosen];
    if (person) (callback ?? close)(person);
  };
  return (
    <OptionsWizardPage
      singleSelect
      title={TITLE}
      appBar={appBar}
      question="Select user"
      options={people.map(displayName)}
      onSelect={setChosen}
      buttonText={getString().next}
      onButton={choose}
    />
  );
}

UserSelectorWidget.path = '/user-selector';

/** Null when the member goes back. */
UserSelectorWidget.getUser = (): Promise<User | null> =>
  Nav.push<User>(UserSelectorWidget.path, <UserSelectorWidget />);
