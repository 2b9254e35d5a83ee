import { Nav, navigation } from './Nav';
import { memberChanges } from './session';

test('a page whose code comes after the sign-out of whoever asked for it stays closed', async () => {
  const opened = jest.spyOn(navigation, 'dispatch').mockImplementation();
  let arrive = () => {};
  const code = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  Nav.routes = { '/wallet': () => code.then(() => () => null) };

  const closed = Nav.push('/wallet');
  memberChanges();
  arrive();
  expect(await closed).toBeNull();
  expect(opened).not.toHaveBeenCalled();
});
