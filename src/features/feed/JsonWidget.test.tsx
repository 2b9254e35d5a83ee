import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { DynamicWidgetsItem } from './FeedReply';
import { JsonWidget } from './JsonWidget';

const tap = jest.spyOn(Nav, 'navOnTap').mockResolvedValue();

async function draw(children: unknown[], items: DynamicWidgetsItem[] = []): Promise<void> {
  await render(<JsonWidget hasBar feedName="mainFeed" items={items} screenJson={{ kind: 'column', children }} />);
}

beforeEach(() => {
  Variables.config = Config.fromMap(edition);
});

test('leaves out a control with a wrong value, and draws the children of an unknown one', async () => {
  await draw([
    { kind: 'text', text: 5 },
    null,
    { text: 'without a kind' },
    { kind: 'constructor', children: [{ kind: 'text', text: 'Within' }] },
    { kind: 'text', text: 'After' },
  ]);
  expect(screen.toJSON()).not.toBeNull();
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual(['Within', 'After']);
});

test('a tap passes on its event and its details from the feed', async () => {
  const items = [new DynamicWidgetsItem({ action: '/shop', title: 'Shop', transitionFeed: 'v5/get/feed/tsy/leaving' })];
  const card = {
    kind: 'card',
    title: 'The shop',
    text: 'Open',
    tap: '/shop',
    children: [{ kind: 'text', text: 'Today' }],
  };
  await draw([card, { kind: 'button', text: 'Profile', tap: '/profile' }], items);

  await fireEvent.press(screen.getByRole('button', { name: 'The shop Open Today' }));
  const known = { feedName: 'mainFeed', title: 'Shop', words: 'The shop', transitionUrl: 'v5/get/feed/tsy/leaving' };
  expect(tap).toHaveBeenLastCalledWith('/shop', known);
  await fireEvent.press(screen.getByRole('button', { name: 'Profile' }));
  expect(tap).toHaveBeenLastCalledWith('/profile', { feedName: 'mainFeed', words: 'Profile' });
});

test('renders only the visible part of a long screen', async () => {
  const children = Array.from({ length: 500 }, (_, index) => ({
    kind: 'entry',
    title: `Claim ${index}`,
    tap: '/claim',
  }));
  const screenJson = {
    kind: 'page',
    children: [
      { kind: 'text', text: 'What we paid' },
      { kind: 'column', children },
    ],
  };
  await render(<JsonWidget feedName="claimsFeed" items={[]} screenJson={screenJson} />);
  expect(screen.getByText('What we paid')).toBeOnTheScreen();
  expect(screen.getAllByText(/^Claim/).length).toBeLessThan(50);
});

test('has its own app bar only when the surrounding page has none', async () => {
  const claims = { kind: 'page', title: 'Claims', children: [{ kind: 'text', text: 'What we paid' }] };
  const place = { feedName: 'claimSelectFeed', items: [], screenJson: claims };
  const { rerender } = await render(<JsonWidget {...place} />);
  expect(screen.getByRole('heading', { name: 'Claims' })).toBeOnTheScreen();
  await rerender(<JsonWidget {...place} hasBar />);
  expect(screen.queryByRole('heading')).toBeNull();
  expect(screen.getByText('What we paid')).toBeOnTheScreen();
});
