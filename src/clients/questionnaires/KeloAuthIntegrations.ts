import { CallFailure } from '../../core/http/http';
import { injected } from '../../core/injected';
import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import { updateGraph } from '../../core/models/User';
import { type KeyMap, list, nested, parseJson, record, refuse, required } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { addressUnder, call, type Url } from '../call';
import { Zazazuz } from '../virtual-care/Zazazuz';
import { KeloQuestionnaire } from './KeloQuestionnaire';
import { SubmitAnswersResponse } from './SubmitAnswersResponse';

class Offer extends record({ data: required(list(nested(KeloQuestionnaire))) }) {}

function readOffer(body: string): KeloQuestionnaire[] {
  const reply = parseJson(body);
  const { data } = Offer.fromMap(reply);
  updateGraph('questionnaires', reply);
  return data;
}

/** The sign-in page of a Wi-Fi network has a good status, and would be stored as the token. */
function readToken(body: string): string {
  const token = body.replaceAll('"', '').trim();
  return /^[^\s<>]+$/.test(token) ? token : refuse('', 'token', token);
}

const serviceAddress = (...parts: string[]): Url =>
  addressUnder(configuration().baseUrl, ...parts, configuration().scheme?.toLowerCase() ?? null);

/** The service that offers questionnaires and evaluates the answers. */
export const KeloAuthIntegrations = {
  /**
   * Gives access to the list of questionnaires. It belongs to no member, so it is kept until the service refuses it.
   */
  token: null as string | null,

  async init(): Promise<void> {
    KeloAuthIntegrations.token = await call(configuration().authUrl, readToken, {
      event: 'kelo_auth_integrations_int',
    });
  },

  /** The questionnaires for members of the scheme. */
  async getQuestionnaires(): Promise<KeloQuestionnaire[]> {
    const isKept = KeloAuthIntegrations.token !== null;
    if (!isKept) await KeloAuthIntegrations.init();
    const headers = { authorization: `Bearer ${KeloAuthIntegrations.token}` };
    try {
      return await call(serviceAddress('v3', 'questionnaires'), readOffer, { headers });
    } catch (error) {
      const isRefused = error instanceof CallFailure && error.cause === 401;
      if (isRefused) KeloAuthIntegrations.token = null;
      if (isRefused && isKept) return KeloAuthIntegrations.getQuestionnaires();
      throw error;
    }
  },

  /** Saves the signed-in member's answers. The name of a questionnaire may have several parts, separated by "/". */
  async saveQuestionnaireResponse(name: string, answers: KeyMap): Promise<SubmitAnswersResponse> {
    // After a lost answer at the sign-in her id is still unknown.
    await nullOnError('identify_person', () => injected.identifyPerson());
    const { credentials, uniquePersonId } = Variables.primaryUser ?? {};
    const data = { ...answers, uniquePersonId };
    const body = JSON.stringify({ name, data, token: await Zazazuz.init() });
    const address = serviceAddress('questionnaires', ...name.split('/'), 'response');
    const event = 'save_questionnaire_response';
    const read = (reply: string) => SubmitAnswersResponse.fromJson(reply);
    const outcome = await call(address, read, { event, headers: credentials, body });
    void LogUtils.log(event, 200);
    return outcome;
  },
};
