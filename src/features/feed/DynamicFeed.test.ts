import { Coverage } from '../../clients/administrator/membership/Coverage';
import type { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { httpPost } from '../../core/http/http';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { identity, notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { DynamicFeed } from './DynamicFeed';

jest.mock('../../core/http/http', () => ({ ...jest.requireActual('../../core/http/http'), httpPost: jest.fn() }));

const post = jest.mocked(httpPost);
const PATH = 'v5/get/feed/tsy/mainFeed';

const feed = (text: string, items: unknown = []) => ({ feedMap: { mainFeed: { kind: 'text', text } }, items });

function answer(body: unknown, status = 200): void {
  post.mockResolvedValueOnce(reply(body, status));
}

const coverOf = (grouping: object) => Coverage.fromMap({ entry: [{ resource: { id: '00', grouping } }] });

const shown = async (path = PATH, data = {}) => (await DynamicFeed.getFeed(path, data))?.feedMap.mainFeed;

beforeEach(async () => {
  post.mockReset();
  injected.isDPM = () => false;
  Variables.config = { scheme: 'TSY', content: { feeds: 'mainFeed,notificationsFeed' } } as unknown as Config;
  notifyMemberChange();
  Variables.primaryUser = new User({ id: 7, keloToken: 'token' });
  await SecureData.clearData();
});

test('two pages share a request, and a page that opens later asks anew', async () => {
  answer(feed('We paid R 100'));
  const first = { kind: 'text', text: 'We paid R 100' };
  expect(await Promise.all([shown(), shown('v5/get/feed/TSY/mainFeed')])).toEqual([first, first]);
  expect(post).toHaveBeenCalledTimes(1);
  answer(feed('We paid R 200'));
  expect(await shown()).toMatchObject({ text: 'We paid R 200' });
});

test("a link adds parameters to a feed, but never replaces the member's", async () => {
  answer(feed('Claim 1'));
  answer(feed('Claim 2'));
  identity.dependantCode = '01';
  await shown(PATH, { claim: '1', dependantCode: '00' });
  expect(JSON.parse(String(post.mock.lastCall?.[2]?.body))).toMatchObject({ claim: '1', dependantCode: '01' });
  await shown(PATH, { claim: '2' });
  expect((await DynamicFeed.getFirst({ path: PATH, data: { claim: '1' } }))?.feedMap.mainFeed).toMatchObject({
    text: 'Claim 1',
  });
});

test.each([
  ['a refusal', { error: 'Down' }, 500],
  ['a refusal that looks like a feed', feed('Down'), 401],
  ['a page of markup', '<html>502</html>', 200],
  ['a feed without items', { feedMap: {} }, 200],
  ['a number among the texts of an item', feed('Broken', [{ action: 5 }]), 200],
])('%s never replaces the good copy on the phone', async (_, body, status) => {
  answer(feed('Good'));
  await DynamicFeed.getFeed(PATH);
  notifyMemberChange();

  answer(body, status);
  await expect(DynamicFeed.getFeed(PATH)).rejects.toThrow();
  expect((await DynamicFeed.getFirst({ path: PATH }))?.feedMap.mainFeed).toMatchObject({ text: 'Good' });
  answer(feed('Fresh'));
  expect(await shown()).toMatchObject({ text: 'Fresh' });
});

test.each(['v1/tsy/beneficiaries', 'v5/get/feed/../../user', 'https://other/v5/get/feed/x', 'v5/get/feed/'])(
  'sends no request for the path "%s"',
  async (path) => {
    await expect(DynamicFeed.getFeed(path)).rejects.toThrow('not found');
    expect(post).not.toHaveBeenCalled();
  },
);

test('a feed with the name of another store entry does not overwrite it', async () => {
  await SecureData.saveData('chats', '[]');
  answer(feed('Mine now'));
  await DynamicFeed.getFeed('v5/get/feed/tsy/chats');
  expect(await SecureData.getData('chats')).toBe('[]');
});

test("shows a first feed before the cover is loaded, but stores only the feed for the member's plan", async () => {
  const plans = () => post.mock.calls.map(([, , options]) => JSON.parse(String(options?.body)).planNo);
  const known = Promise.withResolvers<void>();
  jest.replaceProperty(MedicalAidBloc, 'whenKnown', known.promise);
  // Without a beneficiary number the feed could show a relative's claims.
  DynamicFeed.askEarly(PATH);
  expect(plans()).toEqual([]);

  identity.dependantCode = '00';
  answer(feed('Hello'));
  DynamicFeed.askEarly(PATH);
  const ofPlan = shown();
  expect((await DynamicFeed.getFirst({ path: PATH }))?.feedMap.mainFeed).toMatchObject({ text: 'Hello' });
  expect(plans()).toEqual(['']);

  MedicalAidBloc.coverage = coverOf({ plan: 'PL240' });
  answer(feed('Hello, Flexi member'));
  known.resolve();
  expect(await ofPlan).toMatchObject({ text: 'Hello, Flexi member' });
  expect(plans()).toEqual(['', 'PL240']);

  notifyMemberChange();
  await SecureData.clearData();
  expect(await DynamicFeed.getFirst({ path: PATH })).toBeNull();
});

test("prefetches the edition's feeds, with the plan from the member's cover", async () => {
  identity.dependantCode = '00';
  MedicalAidBloc.coverage = coverOf({ plan: 'PL240', planDisplay: 'Flexi 240' });
  answer(feed('Hello'));
  answer({ feedMap: {}, items: [] });
  await DynamicFeed.init();

  expect(post.mock.calls.map(([address]) => address)).toEqual([
    expect.stringMatching(/\/v5\/get\/feed\/tsy\/mainFeed$/),
    expect.stringMatching(/\/v5\/get\/feed\/tsy\/notificationsFeed$/),
  ]);
  expect(JSON.parse(String(post.mock.calls[0]?.[2]?.body))).toMatchObject({
    uid: 7,
    dependantCode: '00',
    schemeCode: 'TSY',
    planNo: 'PL240',
    planName: 'Flexi 240',
  });
});
