import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import edition from '../../../../config/editions/kelo/appconfig.json';
import { getSummaryData } from '../../../clients/health-record/summary';
import { Config } from '../../../core/config/Config';
import { Nav } from '../../../core/Nav';
import { Variables } from '../../../core/Variables';
import { Text } from '../../../kit/Text';
import { GetStartedScreen } from './GetStartedScreen';

jest.mock('../../../clients/health-record/summary', () => ({ getSummaryData: jest.fn() }));
jest.mock('../WrapperScreenState', () => ({ remember: jest.fn() }));

test('the setup covers the dashboard until that has loaded', async () => {
  Variables.config = Config.fromMap(edition);
  const events: string[] = [];
  const summary = Promise.withResolvers<never>();
  jest.mocked(getSummaryData).mockReturnValue(summary.promise);
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  await render(<GetStartedScreen appBar={<Text>PHR</Text>} onDone={() => events.push('dashboard')} />);
  await fireEvent.press(screen.getByRole('button', { name: "Let's begin" }));
  const setup = push.mock.calls[0]?.[1] as ReactElement<{ onDone: () => Promise<void> }>;

  const closing = setup.props.onDone().then(() => events.push('setup closes'));
  await new Promise(setImmediate);
  events.push('loaded');
  summary.reject(new Error('A failure is shown by the dashboard'));
  await closing;
  expect(events).toEqual(['dashboard', 'loaded', 'setup closes']);
});
