import { KeloAuthIntegrations } from '../../clients/questionnaires/KeloAuthIntegrations';
import { Zazazuz } from '../../clients/virtual-care/Zazazuz';
import { logData } from '../../core/log/journey';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { environment } from '../../core/platform/environment';
import { latin1 } from '../../core/platform/latin1';
import { isKeyMap, type KeyMap, parseJson } from '../../core/records';
import { base64ToBytes, decodeBase64, removeNullValues } from '../../core/utils';
import { formatBotData } from '../../kit/web/formatBotData';
import { isBotSite, webAddress, withoutQuery, withQuery } from '../../kit/web/webAddress';
import { sendUnlessStopped } from './sendUnlessStopped';

/** The questionnaire behind an address of the bot site; null for any other site, which must not learn who asks. */
export function botQuestionnaireName(url: string | undefined): string | null {
  if (!isBotSite(url)) return null;
  const site = webAddress(environment.botUrl) ?? '';
  return withoutQuery(webAddress(url))?.slice(site.length) || null;
}

/** Where the bot asks this member. The style is handed on as it came. */
export function botQuestionnaireAddress(url: string, member: KeyMap, css: string | undefined): string {
  const known = Object.entries(removeNullValues(member)).map(([key, value]) => [key, String(value)]);
  return withQuery(url, `${new URLSearchParams(known)}${css ? `&css=${css}` : ''}`);
}

/** Some of the service's texts are written with one byte for each character. */
export function textFromBase64(base64: string): string {
  try {
    return decodeBase64(base64);
  } catch {
    return latin1(base64ToBytes(base64));
  }
}

/** Saves what the bot has collected; null when that did not work. */
export const saveBotAnswers = (name: string, payload: string, member: KeyMap, signal: AbortSignal) =>
  orNull('save_bot_answers', async () => {
    const answers = parseJson(formatBotData(payload)) as KeyMap;
    // The partner's token takes a call of its own.
    return sendUnlessStopped(signal, Zazazuz.init, async () => {
      const reply = await KeloAuthIntegrations.saveQuestionnaireResponse(name, answers);
      void logData(name, member, { isTitle: true });
      return reply;
    });
  });

/** Reports the latest of the answers that the bot has so far. */
export function reportBotResponse(name: string, payload: string): void {
  try {
    const answers = parseJson(textFromBase64(payload));
    const latest = Array.isArray(answers) ? answers.at(-1) : null;
    if (isKeyMap(latest)) void logData('questionnaire', { ...latest, questionnaire: name }, { version: 1 });
  } catch (error) {
    void LogUtils.log('bot_response', error);
  }
}
