import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import edition from '../../../config/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { UserDetailsWidget } from './UserDetailsWidget';
import { UserManagementBloc } from './UserManagementBloc';

test('each edit goes on from the last one, and keeps what was not asked or was emptied', async () => {
  Variables.config = Config.fromMap(edition);
  const save = jest.spyOn(UserManagementBloc.instance, 'saveUser').mockImplementation(async (user) => {
    user.uuid ??= 'new';
    return user;
  });
  const push = jest.spyOn(Nav, 'push');
  const amo = new User({ firstName: 'Amo', lastName: 'Mokwena', userType: 0, dob: '2017-06-21' });
  await render(<UserDetailsWidget user={amo} />);

  push.mockResolvedValueOnce(User.fromMap({ firstName: 'Amogelang', lastName: '', mobileNumber: '0820000000' }));
  await fireEvent.press(screen.getByRole('button', { name: "Edit details Edit Amo's details" }));
  await waitFor(() => screen.getByRole('button', { name: /Edit Amogelang's details/ }));

  push.mockResolvedValueOnce(User.fromMap({ firstName: 'Amogelang', emailAddress: 'amo@example.co.za' }));
  await fireEvent.press(screen.getByRole('button'));
  await waitFor(() => expect(save).toHaveBeenCalledTimes(2));
  expect(save.mock.lastCall?.[0]).toMatchObject({
    uuid: 'new',
    firstName: 'Amogelang',
    lastName: 'Mokwena',
    mobileNumber: '0820000000',
    emailAddress: 'amo@example.co.za',
    dob: '2017-06-21',
    userType: 0,
  });

  push.mockResolvedValueOnce(null);
  await fireEvent.press(screen.getByRole('button'));
  expect(save).toHaveBeenCalledTimes(2);
});
