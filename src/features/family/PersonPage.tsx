import { icons } from '../../core/icons';
import type { User } from '../../core/models/User';
import { Nav, usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { useCommunity } from './community';
import { UserDetailsWidget } from './UserDetailsWidget';

interface Props {
  person: User;
  name: string;
}

/** The menu for a person who has just been added. */
export function PersonPage({ person, name }: Props) {
  const { close } = usePage();
  const { detailsOf } = useCommunity();
  const { addAnotherUser: title, addAnotherUserToYourCommunity: description } = getString();
  return (
    <Page flush appBar={<AppBarWidget title={name} />}>
      <UserDetailsWidget
        user={detailsOf(person)}
        items={[{ title, description, icon: icons.people, callback: close }]}
      />
    </Page>
  );
}

/** Resolves when the page closes. */
PersonPage.show = (person: User, name: string) =>
  Nav.push('/community-person', <PersonPage person={person} name={name} />);
