import { KeloAuthIntegrations } from '../../clients/questionnaires/KeloAuthIntegrations';
import { Zazazuz } from '../../clients/virtual-care/Zazazuz';
import { LogUtils } from '../../core/log/LogUtils';
import { logData } from '../../core/log/usageLog';
import { environment } from '../../core/platform/environment';
import { latin1 } from '../../core/platform/latin1';
import { isKeyMap, type KeyMap, parseJson } from '../../core/records';
import { base64ToBytes, decodeBase64, removeNullValues } from '../../core/utils';
import { failureReasonIn } from '../../kit/Load';
import { formatBotData } from '../../kit/web/formatBotData';
import { isBotSite, webAddress, withoutQuery, withQuery } from '../../kit/web/webAddress';
import { sendUnlessAborted } from './sendUnlessAborted';

/** The questionnaire's name in a bot's address. Null for other sites, which must not get the member's details. */
export function botQuestionnaireName(url: string | undefined): string | null {
  if (!isBotSite(url)) return null;
  const site = webAddress(environment.botUrl) ?? '';
  return withoutQuery(webAddress(url))?.slice(site.length) || null;
}

/** Adds the member's details to the bot's address. `css` is appended as it is. */
export function botQuestionnaireAddress(url: string, member: KeyMap, css: string | undefined): string {
  const known = Object.entries(removeNullValues(member)).map(([key, value]) => [key, String(value)]);
  return withQuery(url, `${new URLSearchParams(known)}${css ? `&css=${css}` : ''}`);
}

/** Some texts of the service are Latin-1, not UTF-8. */
export function textFromBase64(base64: string): string {
  try {
    return decodeBase64(base64);
  } catch {
    return latin1(base64ToBytes(base64));
  }
}

/** Returns the reply, or what became of the answers. Null if the member cancels before anything is sent. */
export async function saveBotAnswers(name: string, payload: string, member: KeyMap, signal: AbortSignal) {
  try {
    const answers = parseJson(formatBotData(payload)) as KeyMap;
    // The partner's token needs a request of its own, so it is fetched first.
    return await sendUnlessAborted(signal, Zazazuz.init, async () => {
      const reply = await KeloAuthIntegrations.saveQuestionnaireResponse(name, answers);
      void logData({ title: name }, member);
      return reply;
    });
  } catch (error) {
    void LogUtils.log('save_bot_answers', error);
    return failureReasonIn(error) === 'signed out' ? 'signed out' : 'refused';
  }
}

/** Logs the latest answer. `payload` holds all answers so far. */
export function reportBotResponse(name: string, payload: string): void {
  try {
    const answers = parseJson(textFromBase64(payload));
    const latest = Array.isArray(answers) ? answers.at(-1) : null;
    if (isKeyMap(latest)) void logData('questionnaire', { ...latest, questionnaire: name }, { version: 1 });
  } catch (error) {
    void LogUtils.log('bot_response', error);
  }
}
