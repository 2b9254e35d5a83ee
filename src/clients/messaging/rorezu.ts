import type { FileDetails } from '../../core/models/FileDetails';
import { environment } from '../../core/platform/environment';
import { bytesToBase64 } from '../../core/utils';
import { addressUnder, call } from '../call';
import type { RorezuData } from './rorezu/RorezuData';

/** Sends a file to the bot or agent in the conversation. Fails when it is refused. */
export async function sendFile(conversation: RorezuData, file: FileDetails): Promise<void> {
  const { botId, subscriptionId, conversationId } = conversation;
  const place = ['api', 'public', botId, subscriptionId, 'conversation', conversationId, 'upload', 'base64'];
  const body = JSON.stringify({ content: bytesToBase64(file.bytes), fileName: file.name });
  await call(addressUnder(environment.chatApiUrl, ...place), () => {}, { body });
}
