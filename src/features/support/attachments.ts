import { mimeOfBytes } from '../../core/files/mimeTypes';
import { Api } from '../../core/http/Api';
import { uuid } from '../../core/utils';
import type { Message } from './Message';

const firstLink = /<a\b[^<>]*?\bhref\s*=\s*(?:"([^"]*)"|'([^']*)')/i;

/** Agents send files as a link in the text. Downloads the file and attaches it; returns other messages unchanged. */
export async function withAttachment(message: Message): Promise<Message> {
  const text = message.text ?? '';
  const [, inDouble, inSingle] = (text.includes('attachment') && firstLink.exec(text)) || [];
  const address = (inDouble ?? inSingle)?.replaceAll('&amp;', '&') ?? '';
  if (!/^https?:/i.test(address)) return message;
  const bytes = await Api.urlToBytes(address);
  const mime = mimeOfBytes(bytes);
  if (!mime) return message;
  const extension = mime.split('/').at(-1) ?? '';
  const fileDetails = { name: `${uuid()}.${extension}`, extension, mime, bytes };
  return message.with({ text: 'Tap to download the attachment', fileDetails });
}
