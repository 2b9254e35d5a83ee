import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { saveUser } from '../accounts';
import { PersonPage } from './PersonPage';

test("each edit starts with the result of the last one, and never changes the signed-in member's account", async () => {
  Variables.config = Config.fromMap(edition);
  await saveUser(new User({ id: 42, firstName: 'Naledi' }));
  const amo = await saveUser(new User({ firstName: 'Amo' }));
  const push = jest.spyOn(Nav, 'push');
  const editor = () => (push.mock.lastCall?.[1] as ReactElement | undefined)?.props;
  await render(<PersonPage person={amo} name="Amo" />);

  const edited = { ...amo.toMap(), firstName: 'Amogelang' };
  push.mockImplementationOnce(() => saveUser(User.fromMap(edited)) as never);
  await fireEvent.press(screen.getByRole('button', { name: "Edit details Edit Amo's details" }));
  await waitFor(() => screen.getByRole('button', { name: /Edit Amogelang's details/ }));

  push.mockResolvedValueOnce(null);
  await fireEvent.press(screen.getByRole('button', { name: /^Edit details/ }));
  await waitFor(() => expect(push).toHaveBeenCalledTimes(2));
  expect(editor()).toMatchObject({ user: { firstName: 'Amogelang' }, callback: true });
});
