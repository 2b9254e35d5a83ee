import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { Nav, PageId } from '../../core/Nav';
import { getString, Variables } from '../../core/Variables';
import { AlertPage } from './AlertPage';

const buttons = ['Change picture', 'Remove picture'];
const close = jest.spyOn(Nav, 'close').mockImplementation(() => {});

beforeEach(() => {
  Variables.config = Config.fromMap(edition);
  close.mockClear();
});

test('a tap closes the page with the index of the button', async () => {
  await render(
    <PageId value="7">
      <AlertPage title="Your picture" message="" buttons={buttons} />
    </PageId>,
  );
  await fireEvent.press(screen.getByRole('button', { name: 'Change picture' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Remove picture' }));
  expect(close.mock.calls).toEqual([
    ['7', 0],
    ['7', 1],
  ]);
});

test('with a callback the page stays open until the callback closes it', async () => {
  const callback = jest.fn();
  await render(
    <PageId value="7">
      <AlertPage title="Your picture" message="" buttons={buttons} callback={callback} />
    </PageId>,
  );
  await fireEvent.press(screen.getByRole('button', { name: 'Remove picture' }));
  expect(close).not.toHaveBeenCalled();
  const [index, closePage] = callback.mock.calls[0];
  expect(index).toBe(1);
  closePage('removed');
  expect(close).toHaveBeenCalledWith('7', 'removed');
});

test('a message that names support leads there, and stays open', async () => {
  injected.openSupport = jest.fn();
  const { tryAgainContactSupport } = getString();
  await render(<AlertPage title="Not saved" message={tryAgainContactSupport} buttons={['OK']} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Support' }));
  expect(injected.openSupport).toHaveBeenCalled();
  expect(close).not.toHaveBeenCalled();
});
