import { Api } from '../../core/http/Api';
import type { Fields } from '../../core/http/http';
import { orNull } from '../../core/log/orNull';
import { record, required, text } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';

class TokenAnswer extends record({ token: required(text) }) {}

/** The virtual-care partner, whose host also serves health scores and wearables. */
export const Zazazuz = {
  /** Base address of the partner; null until `init`. */
  baseUrl: null as string | null,
  /** Proves to the partner that the app asks. It belongs to no member, so it is kept for the whole run. */
  token: null as string | null,

  /** Must run before anything else here. The address is known at once, the token comes later; null without one. */
  async init(): Promise<string | null> {
    const { virtualCareOnstaging, zazazuzBaseUrlStaging, zazazuzBaseUrlProduction } = configuration();
    Zazazuz.baseUrl = virtualCareOnstaging ? zazazuzBaseUrlStaging : zazazuzBaseUrlProduction;
    if (Zazazuz.token) return Zazazuz.token;
    const reply = await Api.apiPost('org/token/zazazuz', { env: virtualCareOnstaging ? 'staging' : 'production' });
    const answer = await orNull('zazazuz', () => TokenAnswer.fromJson(reply ?? ''));
    if (answer) Zazazuz.token = answer.token;
    return Zazazuz.token;
  },

  /** The headers of a call for the signed-in member. */
  getHeaders: (): Fields => ({
    'Content-Type': 'application/json',
    Accept: 'application/json',
    ...Variables.primaryUser?.credentials,
  }),
};
