import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { UserDetailsWidget } from './UserDetailsWidget';

test("each edit starts with the result of the last one, and never changes the signed-in member's account", async () => {
  Variables.config = Config.fromMap(edition);
  const push = jest.spyOn(Nav, 'push');
  const editor = () => (push.mock.lastCall?.[1] as ReactElement | undefined)?.props;
  await render(<UserDetailsWidget user={new User({ firstName: 'Amo' })} />);

  const edited = new User({ firstName: 'Amogelang' });
  push.mockResolvedValueOnce(edited);
  await fireEvent.press(screen.getByRole('button', { name: "Edit details Edit Amo's details" }));
  await waitFor(() => screen.getByRole('button', { name: /Edit Amogelang's details/ }));

  push.mockResolvedValueOnce(null);
  await fireEvent.press(screen.getByRole('button'));
  await waitFor(() => expect(push).toHaveBeenCalledTimes(2));
  expect(editor()).toMatchObject({ user: edited, callback: true });
});
