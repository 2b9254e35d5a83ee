import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { getOutstandingRequiredConsents } from '../../clients/administrator/consents';
import { Policy } from '../../clients/administrator/consents/VeltConsent';
import { Config } from '../../core/config/Config';
import { Nav } from '../../core/Nav';
import { identity, notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { names, open } from '../../forms/flow/__mocks__/pages';
import { ConsentGate } from './ConsentGate';

jest.mock('../../clients/administrator/consents');

afterEach(() => void jest.useRealTimers());
beforeEach(async () => {
  notifyMemberChange();
  identity.dependantCode = '00';
  await open();
  Variables.config = Config.fromMap({ ...edition, moduleConsents: { carescout: '(GYM)', 'virtual-care': '(GYM)' } });
});

const visit = (name: string) =>
  act(
    async () =>
      void Nav.push(
        name as '/search',
        <ConsentGate name={name}>
          <Text>{name} is open</Text>
        </ConsentGate>,
      ),
  );

test('an administrator who is silent is waited for long only once on the way to a doctor', async () => {
  jest.useFakeTimers();
  jest.mocked(getOutstandingRequiredConsents).mockReturnValue(new Promise(() => {}));
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  await visit('/carescout');
  await wait(4_000);
  expect(screen.queryByText('/carescout is open')).toBeNull();
  await wait(1_000);
  expect(screen.getByText('/carescout is open')).toBeOnTheScreen();
  await visit('/virtual-care');
  await wait(1_000);
  expect(screen.getByText('/virtual-care is open')).toBeOnTheScreen();
});

test('the questions before a call close once she has answered them on a page above', async () => {
  jest.mocked(getOutstandingRequiredConsents).mockResolvedValue([Policy.fromMap({ name: 'GYM' })]);
  const asked = ConsentGate.askFirst('virtual-care');
  expect(await screen.findByText('Tap to give consent')).toBeOnTheScreen();
  await visit('/carescout');
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Dismiss' })).at(-1) as never);
  expect(await screen.findByText('/carescout is open')).toBeOnTheScreen();
  await waitFor(() => expect(names()).toEqual(['/', '/carescout']));
  // She has gone on to something else: no call begins there.
  expect(await asked).toBe('left');
});
