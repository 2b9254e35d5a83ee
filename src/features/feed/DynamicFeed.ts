import { parseReply, type Url } from '../../clients/call';
import { callProduct, productAddress } from '../../clients/product/requests';
import { basicUserParams } from '../../core/audience';
import { debug } from '../../core/log/debug';
import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import { type KeyMap, own, text } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { shareInFlight } from '../../core/shareInFlight';
import { SecureData } from '../../core/stores/SecureData';
import { configuration } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { FeedReply } from './FeedReply';

/** Shorter than usual, because the home page may be empty until its feed comes. */
const TIMEOUT = 10_000;

/** Feeds for the home page that were requested before the member's cover was known. */
const early = new Map<string, Promise<FeedReply | null>>();

onMemberChange(() => early.clear());

/** What a page asks for. */
export interface Asked {
  path: string;
  /** Extra parameters, such as the query of a link. */
  data?: KeyMap;
}

export const feedPath = (name: string): `v5/get/feed/${string}` =>
  `v5/get/feed/${configuration().scheme?.toLowerCase() ?? ''}/${name}`;

export const feedNameOf = (path: string): string => path.split('/').at(-1) ?? '';

/** The key of the stored copy. Parameters of a link, such as "claim=2", make it another feed. */
function feedKey(path: string, data: KeyMap = {}): string {
  const usual = basicUserParams();
  const asked = Object.entries(data).filter(([key]) => !Object.hasOwn(usual, key));
  if (asked.length === 0) return feedNameOf(path);
  return `${feedNameOf(path)}?${asked.map(([key, value]) => `${key}=${value}`).join('&')}`;
}

/** The member and her plan. Values that her record lacks come from the cover. */
function requestBody(data: KeyMap): KeyMap {
  const body: KeyMap = { ...data, ...basicUserParams() };
  const { plan, planDisplay } = MedicalAidBloc.currentCoverage?.resource?.grouping ?? {};
  return {
    ...body,
    dependantCode: body.dependantCode ?? '',
    schemeCode: body.schemeCode ?? configuration().scheme ?? '',
    planNo: body.planNo ?? plan ?? '',
    planName: body.planName ?? planDisplay ?? '',
  };
}

/** Paths come from links and configurations, so anything but a feed is refused. */
const addressOf = (path: string): Url =>
  /^\/?v\d+\/get\/feed\/./.test(path) ? productAddress(...path.replace(/^\//, '').split('/')) : null;

/** The prefix keeps a feed from overwriting another store entry of the same name. */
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
  callProduct(addressOf(path), (text) => text, { body: JSON.stringify(body), timeout: TIMEOUT });

/** Stores the reply only after it was read: an error page must never replace a good copy. */
async function request(path: string, data: KeyMap = {}): Promise<FeedReply> {
  // The stored feed must be the one for her plan.
  await MedicalAidBloc.whenKnown;
  const reply = await ask(path, requestBody(data));
  const feed = parseReply(reply, (text) => FeedReply.fromJson(text));
  SecureData.saveData(entryOf(feedKey(path, data)), reply).catch((error) => LogUtils.log('save_feed', error));
  return feed;
}

/** Server-driven screens. The last reply is stored on the phone, so that its page opens with it. */
export const DynamicFeed = {
  /** Prefetches the feeds that the edition names. */
  async init(): Promise<void> {
    const names = text.read(own(configuration().content, 'feeds'), 'feeds')?.split(',') ?? [];
    await Promise.allSettled(names.map((name) => DynamicFeed.getFeed(feedPath(name))));
  },

  /**
   * Requests the home page's feed without waiting for the cover, which needs a call or two. Does nothing until the
   * beneficiary number is known.
   */
  askEarly(path: string): void {
    if (!MedicalAidBloc.beneficiaryNumber) return;
    const feed = nullOnError(null, async () =>
      FeedReply.fromJson(await ask(path, { ...requestBody({}), isDPM: null })),
    );
    early.set(feedKey(path), feed);
  },

  /** What a page shows until `getFeed` resolves: the copy on the phone, which may be stale, else the feed from `askEarly`. */
  async getFirst({ path, data }: Asked): Promise<FeedReply | null> {
    const key = feedKey(path, data);
    const body = await SecureData.getData(entryOf(key));
    return (body === null ? null : read(key, body)) ?? early.get(key) ?? null;
  },

  /** Rejects with a `CallFailure`. A page and the prefetch may ask for the same feed at the same time. */
  getFeed: shareInFlight(request, feedKey),
};
