import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import edition from '../../../config/editions/kelo/appconfig.json';
import { healthKitLinked, linkHealthKit } from '../../clients/health-score/healthKit';
import { registerNewProfile, requestDeviceLinkURL } from '../../clients/health-score/wearables';
import { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { Nav, PageId } from '../../core/Nav';
import { type BrowserTab, browserTab } from '../../core/platform/browserTab';
import { Variables } from '../../core/Variables';
import { identifyPerson } from '../accounts';
import { getVivraConsent } from '../wellness';
import { findStore } from './findStore';
import { LinkUserWearableWidget } from './LinkUserWearableWidget';
import { LinkWearablesOptionsWidget } from './LinkWearablesOptionsWidget';
import { SSLPinning } from './SSLPinning';
import { ZozStoreWidget } from './ZozStoreWidget';

jest.mock('../../core/platform/browserTab', () => ({ browserTab: { open: jest.fn() } }));
jest.mock('../../clients/health-score/healthKit');
jest.mock('../../clients/health-score/wearables');
jest.mock('../accounts');
jest.mock('../wellness');
jest.mock('./findStore');

const close = jest.spyOn(Nav, 'close').mockImplementation(() => {});
const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(identifyPerson).mockReset();
  Variables.config = Config.fromMap(edition);
  Variables.primaryUser = new User({ uniquePersonId: 'U1' });
});

const open = (page: ReactElement) => render(<PageId value="7">{page}</PageId>);
const noConnection = new CallFailure('no connection');
const refused = new CallFailure('refused');

test.each([
  { isLinked: true, agrees: true, consent: 'given', pages: ['/alert'], links: 0, closes: 0 },
  { isLinked: false, agrees: false, consent: 'given', pages: [], links: 0, closes: 1 },
  { isLinked: false, agrees: true, consent: 'refused', pages: ['/alert'], links: 0, closes: 1 },
  { isLinked: false, agrees: true, consent: 'unasked', pages: ['/alert'], links: 1, closes: 1 },
] as const)('links the health data of an iPhone: %j', async ({ isLinked, agrees, consent, pages, links, closes }) => {
  Variables.primaryUser = new User({});
  // The platform knows her by this id, which not every sign-in tells.
  jest.mocked(identifyPerson).mockImplementation(async () => {
    Variables.primaryUser = new User({ uniquePersonId: 'U1' });
  });
  injected.confirmTransition = async () => agrees;
  jest.mocked(getVivraConsent).mockResolvedValue(consent);
  jest.mocked(healthKitLinked).mockResolvedValue(isLinked);
  jest.mocked(linkHealthKit).mockImplementation(async () => {
    expect(Variables.primaryUser?.uniquePersonId).toBe('U1');
    throw noConnection;
  });
  await open(<LinkWearablesOptionsWidget />);
  // The partner will know her identity number, whichever source she links.
  expect(screen.getByText(/we tell it your identity number/)).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button', { name: 'Choose a device' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Apple health data' }));
  await act(() => new Promise(setImmediate));
  expect(push.mock.calls.map(([name]) => name)).toEqual(pages);
  expect(linkHealthKit).toHaveBeenCalledTimes(links);
  expect(close).toHaveBeenCalledTimes(closes);
});

test('tells the partner nothing after a "No" to the wellness programme', async () => {
  jest.mocked(getVivraConsent).mockResolvedValue('refused');
  await open(<LinkUserWearableWidget />);
  await fireEvent.press(screen.getByRole('button', { name: 'Choose a device' }));
  expect(await screen.findByText(/You have said "No"/)).toBeOnTheScreen();
  expect(registerNewProfile).not.toHaveBeenCalled();
});

test.each([
  ['Could not get unique person id', null, () => Promise.resolve('exists')],
  ['No connection', 'U1', () => Promise.reject(noConnection)],
  ['Please sign in again', 'U1', () => Promise.reject(new CallFailure('signed out'))],
  ['Could not register profile for linking wearables', 'U1', () => Promise.reject(refused)],
  ['Error loading device integrations', 'U1', () => Promise.resolve('exists')],
])('shows "%s" for the person id %s', async (message, uniquePersonId, register) => {
  Variables.primaryUser = new User({ uniquePersonId });
  jest.mocked(getVivraConsent).mockResolvedValue('given');
  jest.mocked(registerNewProfile).mockImplementation(register);
  jest.mocked(requestDeviceLinkURL).mockRejectedValue(refused);
  await open(<LinkUserWearableWidget />);
  expect(identifyPerson).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByRole('button', { name: 'Choose a device' }));
  expect(await screen.findByText(message)).toBeOnTheScreen();
});

describe('the shop', () => {
  const address = 'https://shop.example/?code=1';
  const waitFor = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  test('opens after the notice', async () => {
    jest.mocked(findStore).mockResolvedValue(address);
    jest.spyOn(SSLPinning, 'sslValid').mockResolvedValue(true);
    await open(<ZozStoreWidget />);
    await waitFor(1900);
    expect(close).not.toHaveBeenCalled();
    await waitFor(600);
    expect(close).toHaveBeenCalledTimes(1);
    expect((browserTab as BrowserTab).open).toHaveBeenCalledWith(address, expect.anything());
  });

  test.each([
    ['has no valid certificate', async () => address, 'Error Code S1'],
    ['is down', () => Promise.reject(refused), 'Something went wrong'],
    ['is unreachable', () => Promise.reject(noConnection), 'No connection'],
  ])('stays closed if it %s', async (_, find, title) => {
    jest.mocked(findStore).mockImplementation(find);
    jest.spyOn(SSLPinning, 'sslValid').mockResolvedValue(false);
    await open(<ZozStoreWidget />);
    await waitFor(5000);
    expect(screen.getByText(title)).toBeOnTheScreen();
    expect((browserTab as BrowserTab).open).not.toHaveBeenCalled();
  });
});
