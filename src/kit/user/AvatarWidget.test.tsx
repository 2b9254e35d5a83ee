import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { AvatarWidget } from './AvatarWidget';

const picture = () => screen.getByRole('img').props.source;

test('a picture that fails to load is replaced by the default one, until there is a new one', async () => {
  Variables.config = Config.fromMap(edition);
  const avatar = (profileUrl: string) => <AvatarWidget user={new User({ profileUrl })} size={100} />;
  const { rerender } = await render(avatar('https://example.org/gone'));
  expect(picture()).toEqual({ uri: 'https://example.org/gone' });
  await fireEvent(screen.getByRole('img'), 'error');
  expect(picture()).not.toHaveProperty('uri', 'https://example.org/gone');
  await rerender(avatar('https://example.org/new'));
  expect(picture()).toEqual({ uri: 'https://example.org/new' });
});
