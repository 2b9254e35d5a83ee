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

test('a control with a wrong value is left out, an unknown one draws what stands in it', async () => {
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

test('a tap hands over its event, and what the feed knows of it', async () => {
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

test('of a long screen only what is in sight is drawn', async () => {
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

test('a screen has one app bar: its own, or that of its place', async () => {
  const claims = { kind: 'page', title: 'Claims', children: [{ kind: 'text', text: 'What we paid' }] };
  const place = { feedName: 'claimSelectFeed', items: [], screenJson: claims };
  const { rerender } = await render(<JsonWidget {...place} />);
  expect(screen.getByRole('heading', { name: 'Claims' })).toBeOnTheScreen();
  await rerender(<JsonWidget {...place} hasBar />);
  expect(screen.queryByRole('heading')).toBeNull();
  expect(screen.getByText('What we paid')).toBeOnTheScreen();
});
