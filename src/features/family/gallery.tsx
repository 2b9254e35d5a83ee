import { icons } from '../../core/icons';
import { User } from '../../core/models/User';
import type { Example } from '../../kit/gallery/Example';
import { UserDetailsWidget } from './UserDetailsWidget';

const naledi = new User({ firstName: 'Naledi', lastName: 'Mokwena', mobileNumber: '0820000000' });

export const examples = (): Example[] => [
  {
    name: 'UserDetailsWidget',
    isFlush: true,
    example: (
      <UserDetailsWidget
        user={naledi}
        items={[{ title: 'Medicine', description: 'Set reminders', icon: icons.pill }]}
      />
    ),
  },
];
