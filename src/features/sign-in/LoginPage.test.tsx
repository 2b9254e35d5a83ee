import { render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { LoginPage } from './LoginPage';

test('after an expired session the form begins with the member herself, not with the principal member', async () => {
  Variables.config = Config.fromMap(edition);
  Variables.primaryUser = new User({ id: 42 });
  Object.assign(identity, { userName: 'themba', dependantCode: '01' });
  await render(<LoginPage />);
  expect(screen.getByLabelText('Username')).toHaveDisplayValue('themba');
  expect(screen.getByRole('button', { name: 'Dependant code, 01' })).toBeOnTheScreen();
});
