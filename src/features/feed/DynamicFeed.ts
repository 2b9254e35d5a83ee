import { type Address, understand } from '../../clients/ask';
import { askProduct, productAddress } from '../../clients/product/requests';
import { basicUserParams } from '../../core/basicUserParams';
import { onInvalidate } from '../../core/invalidate';
import { debug } from '../../core/log/debug';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { type KeyMap, own, text } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { shareInFlight } from '../../core/shareInFlight';
import { SecureData } from '../../core/stores/SecureData';
import { configuration } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { FeedReply } from './FeedReply';

/** A home may be waiting for its feed, and nothing else. */
const PATIENCE = 10_000;

/** The feeds of this run of the app, for the signed-in member. */
let feeds = new Map<string, FeedReply>();
/** Those that a home shows while more is still being learnt of the member. */
const early = new Map<string, Promise<FeedReply | null>>();

onInvalidate(() => {
  feeds = new Map();
});
onMemberChange(() => early.clear());

/** Path of one of the edition's own feeds. */
export const feedPath = (name: string): `v5/get/feed/${string}` =>
  `v5/get/feed/${configuration().scheme?.toLowerCase() ?? ''}/${name}`;

export const feedNameOf = (path: string): string => path.split('/').at(-1) ?? '';

/** Under which a feed is kept. What a link asks beyond the usual values, such as "claim=2", makes it another one. */
function feedKey(path: string, data: KeyMap = {}): string {
  const usual = basicUserParams();
  const asked = Object.entries(data).filter(([key]) => !Object.hasOwn(usual, key));
  if (asked.length === 0) return feedNameOf(path);
  return `${feedNameOf(path)}?${asked.map(([key, value]) => `${key}=${value}`).join('&')}`;
}

/** Who asks, for which plan. What the member's record leaves open, the cover knows. */
function requestBody(data: KeyMap): KeyMap {
  const body: KeyMap = { ...data, ...basicUserParams() };
  const { plan, planDisplay } = MedicalAidBloc.currentCoverage?.resource?.grouping ?? {};
  return {
    ...body,
    dependantCode: body.dependantCode ?? MedicalAidBloc.beneficiaryNumber ?? '',
    schemeCode: body.schemeCode ?? configuration().scheme ?? '',
    planNo: body.planNo ?? plan ?? '',
    planName: body.planName ?? planDisplay ?? '',
  };
}

/** Links and configurations name feeds; they may reach nothing else of the back end. */
const addressOf = (path: string): Address =>
  /^\/?v\d+\/get\/feed\/./.test(path) ? productAddress(...path.replace(/^\//, '').split('/')) : null;

/** A feed may bear any name, also that of another entry of the store. */
const entryOf = (key: string): string => `feed:${key}`;

function read(key: string, body: string): FeedReply | null {
  try {
    return FeedReply.fromJson(body);
  } catch (error) {
    debug(`feed ${key}`, error);
    return null;
  }
}

const ask = (path: string, body: KeyMap): Promise<string> =>
  askProduct(addressOf(path), (text) => text, { body: JSON.stringify(body), timeout: PATIENCE });

/** An error page must never take the place of a good copy. */
async function request(path: string, data: KeyMap = {}): Promise<FeedReply> {
  const key = feedKey(path, data);
  // A feed that comes after a change is dropped with the map that it was meant for.
  const kept = feeds;
  // What is kept for the run has to be of her plan.
  await MedicalAidBloc.whenKnown;
  const reply = await ask(path, requestBody(data));
  const feed = understand(reply, (text) => FeedReply.fromJson(text));
  kept.set(key, feed);
  SecureData.saveData(entryOf(key), reply).catch((error) => LogUtils.log('save_feed', error));
  return feed;
}

/** The home and the preload want the same feed at the same moment. */
const fetchFeed = shareInFlight(request, feedKey);

/** The screens that the product back end describes. Each is fetched once a run and kept on the phone. */
export const DynamicFeed = {
  /** Fetches the feeds that the edition names, so that they are there when their pages open. */
  async init(): Promise<void> {
    const names = text.read(own(configuration().content, 'feeds'), 'feeds')?.split(',') ?? [];
    await Promise.allSettled(names.map((name) => fetchFeed(feedPath(name))));
  },

  /**
   * Asks for a home's feed at once: the cover, which tells the plan and how it is paid, comes only after a call or two.
   * Who she is must be known.
   */
  askEarly(path: string): void {
    if (!MedicalAidBloc.beneficiaryNumber) return;
    const feed = orNull(null, async () => FeedReply.fromJson(await ask(path, { ...requestBody({}), isDPM: null })));
    early.set(feedKey(path), feed);
  },

  /** What a page can show until `getFeed` answers: the copy of an earlier run, else the feed that was asked for early. */
  getFirst: async (path: string, data: KeyMap = {}): Promise<FeedReply | null> =>
    (await DynamicFeed.getStored(path, data)) ?? early.get(feedKey(path, data)) ?? null,

  /** Rejects with a `CallFailure` when there is no such screen to be had. */
  async getFeed(path: string, data: KeyMap = {}): Promise<FeedReply> {
    return feeds.get(feedKey(path, data)) ?? fetchFeed(path, data);
  },

  /** The same, but never one of earlier in this run. */
  getNew: fetchFeed,

  /** The copy of an earlier run. */
  async getStored(path: string, data: KeyMap = {}): Promise<FeedReply | null> {
    const key = feedKey(path, data);
    const body = await SecureData.getData(entryOf(key));
    return body === null ? null : read(key, body);
  },
};
