import { KeloAuthIntegrations } from '../../clients/questionnaires/KeloAuthIntegrations';
import { Zazazuz } from '../../clients/virtual-care/Zazazuz';
import { isBotSite, webAddress, withoutQuery, withQuery } from '../../core/http/webAddress';
import { LogUtils } from '../../core/log/LogUtils';
import { logData } from '../../core/log/usageLog';
import { environment } from '../../core/platform/environment';
import { latin1 } from '../../core/platform/latin1';
import { isKeyMap, type KeyMap, parseJson } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { base64ToBytes, decodeBase64, removeNullValues } from '../../core/utils';
import { RequestKind } from '../../forms/flow/RequestKind';
import { formatBotData } from '../../kit/web/formatBotData';
import { QUESTIONNAIRE, sendAnswers } from './sendAnswers';

/** The questionnaire's name in a bot's address. Null for other sites, which must not get the member's details. */
export function botQuestionnaireName(url: string | null | undefined): string | null {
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

export interface BotAnswers {
  name: string;
  title: string;
  /** All answers, as the bot packs them. */
  payload: string;
  member: KeyMap;
}

/** The names of those that were saved in this run without a report. They are not offered again. */
export const completed = new Set<string | null>();
onMemberChange(() => completed.clear());

export const botQuestionnaire = new RequestKind(
  QUESTIONNAIRE,
  async ({ name, title, payload, member }: BotAnswers, request) => {
    const answers = parseJson(formatBotData(payload)) as KeyMap;
    // Saving needs the partner's token. If that can't be fetched, nothing has been sent.
    await Zazazuz.init();
    return sendAnswers(request, title || name, async () => {
      const reply = await KeloAuthIntegrations.saveQuestionnaireResponse(name, answers);
      void logData({ title: name }, member);
      const hasReport = ['PDF', 'HTML'].includes(reply.results[0]?.dataType ?? '');
      if (reply.success && !hasReport) completed.add(name);
      return { status: reply.success ? 'accepted' : 'refused', message: null, data: reply.toJson() };
    });
  },
  ({ name }) => name,
);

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
