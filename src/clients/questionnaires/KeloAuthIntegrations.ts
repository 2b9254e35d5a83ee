import { httpPost, segment } from '../../core/http/http';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import type { KeyMap } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { Zazazuz } from '../virtual-care/Zazazuz';
import { SubmitAnswersResponse } from './SubmitAnswersResponse';

/** Where the answers go; null when the name would lead elsewhere. A name may have several parts. */
function responseAddress(name: string): string | null {
  const { baseUrl, scheme } = configuration();
  const parts = name.split('/').map(segment);
  return parts.includes(null) ? null : `${baseUrl}/questionnaires/${parts.join('/')}/response/${scheme?.toLowerCase()}`;
}

/** The service that evaluates questionnaires. */
export const KeloAuthIntegrations = {
  /** Saves the signed-in member's answers; null when the service did not take them. */
  async saveQuestionnaireResponse(name: string, answers: KeyMap): Promise<SubmitAnswersResponse | null> {
    const { primaryUser } = Variables;
    const address = responseAddress(name);
    if (!primaryUser || address === null) return null;
    return orNull('save_questionnaire_response', async () => {
      const data = { ...answers, uniquePersonId: primaryUser.uniquePersonId };
      const body = JSON.stringify({ name, data, token: await Zazazuz.init() });
      const reply = await httpPost(address, primaryUser.credentials, { body });
      void LogUtils.log('save_questionnaire_response', reply.status);
      return reply.status === 200 ? SubmitAnswersResponse.fromJson(reply.text) : null;
    });
  },
};
