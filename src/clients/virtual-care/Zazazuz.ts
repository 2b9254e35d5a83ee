import { Api } from '../../core/http/Api';
import { nullOnError } from '../../core/log/nullOnError';
import { record, required, text } from '../../core/records';
import { configuration } from '../../core/Variables';

class TokenAnswer extends record({ token: required(text) }) {}

/** The virtual-care partner, whose host also serves health scores and wearables. */
export const Zazazuz = {
  get baseUrl(): string | null {
    const { virtualCareOnstaging, zazazuzBaseUrlStaging, zazazuzBaseUrlProduction } = configuration();
    return virtualCareOnstaging ? zazazuzBaseUrlStaging : zazazuzBaseUrlProduction;
  },

  /**
   * Shows other services that the app may use the partner's. It belongs to no member, so it is kept until the app ends.
   */
  token: null as string | null,

  /** Returns the token, or null when there is none. */
  async init(): Promise<string | null> {
    if (Zazazuz.token) return Zazazuz.token;
    const env = configuration().virtualCareOnstaging ? 'staging' : 'production';
    const reply = await Api.apiPost('org/token/zazazuz', { env });
    const answer = await nullOnError('zazazuz', () => TokenAnswer.fromJson(reply ?? ''));
    if (answer) Zazazuz.token = answer.token;
    return Zazazuz.token;
  },
};
