import { render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import appConfig from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { Variables } from '../core/Variables';
import { Text } from './Text';

test('a phone announces a live text when it appears and when it changes, but no other text', async () => {
  Variables.config = Config.fromMap(appConfig);
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockImplementation(() => {});
  const view = (found: number) => (
    <>
      <Text aria-live="polite">
        Found <Text>{found}</Text> doctors
      </Text>
      <Text>{`Page ${found}`}</Text>
    </>
  );
  const { rerender } = await render(view(2));
  await rerender(view(2));
  await rerender(view(3));
  expect(say.mock.calls.map(([text]) => text)).toEqual(['Found 2 doctors', 'Found 3 doctors']);
});
