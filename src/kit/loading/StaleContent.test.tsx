import { render } from '@testing-library/react-native';
import { connectivity } from '../../core/platform/connectivity';
import { useOwnOfflineMessage, useStaleContent } from './StaleContent';

const retry = jest.fn();

function OfflinePage() {
  useStaleContent('no connection', retry);
  useOwnOfflineMessage(true);
  return null;
}

test('stale content reloads when the connection is back, also while the page itself says that there is none', async () => {
  const listening = jest.spyOn(connectivity, 'listen').mockReturnValue(() => {});
  await render(<OfflinePage />);
  for (const [changed] of listening.mock.calls) changed();
  expect(retry).toHaveBeenCalledTimes(1);
});
