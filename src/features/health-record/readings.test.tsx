import { render, screen } from '@testing-library/react-native';
import edition from '../../../config/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { memberChanges } from '../../core/session';
import { Variables } from '../../core/Variables';
import { Text } from '../../kit/Text';
import { PHRHomeScreen } from './dashboard/PHRHomeScreen';

jest.mock('../../core/platform/environment', () => ({ environment: { baseUrl: 'https://product' } }));
jest.mock('../../kit/health/useAnimatedNumber', () => ({ useAnimatedNumber: (_from: number, to: number) => to }));

beforeEach(() => {
  memberChanges();
  Variables.config = Config.fromMap(edition);
  Variables.primaryUser = new User({
    id: 7,
    memberNumber: '900',
    dependantCode: '01',
    uniquePersonId: 'U1',
    idNumber: '88',
    keloToken: 'token',
  });
});

/** What the record replies, by what it is asked for, and if need be for which time. */
let replies: Record<string, unknown> = {};
jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
  const asked = `${address} ${JSON.parse(String(request?.body)).dateType}`;
  const found = Object.entries(replies).find(([question]) => asked.includes(question));
  return found ? Response.json(found[1]) : new Response('', { status: 500 });
});

async function openDashboard(summary: object) {
  replies = { '/summary': { status: {}, wearable: {}, ...summary } };
  await render(<PHRHomeScreen appBar={<Text>PHR</Text>} />);
}

/** The texts in sight that fit. */
const seen = (words: RegExp): unknown[] =>
  screen.queryAllByText(words).map(({ props }) =>
    [props.children]
      .flat()
      .filter((part) => typeof part === 'string')
      .join(''),
  );

test('a source that did not answer is never called missing, and nobody is led to link her device again', async () => {
  const sources = ['wearable', 'physicalScreening', 'indications', 'hasLinkedWearables', 'healthscore', 'pathology'];
  await openDashboard({ status: Object.fromEntries(sources.map((source) => [source, 'timedOut'])) });
  expect(seen(/not connected|connect now|no pathology|captured/i)).toEqual([]);
  expect(screen.queryAllByRole('button', { name: /not connected/ })).toHaveLength(0);
});

test('while nobody knows whether a device is linked, the page says neither', async () => {
  await openDashboard({ status: { hasLinkedWearables: 'timedOut' } });
  expect(seen(/device is connected|no device connected|Device: Not Connected|connect now/i)).toEqual([]);
});
