import { Api } from '../../core/http/Api';
import { CallFailure } from '../../core/http/http';
import type { FileDetails } from '../../core/models/FileDetails';
import { environment } from '../../core/platform/environment';
import { record, recordsFromJson, required, text } from '../../core/records';
import { bytesToBase64 } from '../../core/utils';
import { addressUnder, call, parseReply } from '../call';
import type { RorezuData } from './rorezu/RorezuData';
import { RorezuHistory } from './rorezu/RorezuHistory';

/** Sends a file to the bot or agent in the conversation. Fails when it is refused. */
export async function sendFile(conversation: RorezuData, file: FileDetails): Promise<void> {
  const { botId, subscriptionId, conversationId } = conversation;
  const place = ['api', 'public', botId, subscriptionId, 'conversation', conversationId, 'upload', 'base64'];
  const body = JSON.stringify({ content: bytesToBase64(file.bytes), fileName: file.name });
  await call(addressUnder(environment.chatApiUrl, ...place), () => {}, { body });
}

class Access extends record({ token: required(text) }) {}

/** The messages of a conversation. */
export async function getHistory(conversationId: string): Promise<RorezuHistory[]> {
  const answer = await Api.apiPost('services/varoz/token');
  if (answer === null) throw new CallFailure('refused');
  const { token } = parseReply(answer, (json) => Access.fromJson(json));
  const place = ['api', 'information', 'conversations', conversationId, 'messages'];
  return call(addressUnder(environment.chatInformationUrl, ...place), (body) => recordsFromJson(RorezuHistory, body), {
    headers: { token },
  });
}
