import { Api } from '../../core/http/Api';
import { wordsFor } from '../../core/http/wordsFor';
import { LogUtils } from '../../core/log/LogUtils';
import type { FileDetails } from '../../core/models/FileDetails';
import type { KeyMap } from '../../core/records';
import { bytesToBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';

interface Email {
  to: string | null;
  subject: string;
  /** Address of the page that the e-mail is made from, and what that page shows. */
  url: string | null;
  payload: KeyMap;
  message?: string | null;
  file?: FileDetails | null;
  /** What the file is called in the e-mail, where that is not its name with the extension after it. */
  fileName?: string;
}

// Whoever reads these e-mails is used to the extension after the whole name.
const attachment = (file: FileDetails, fileName = `${file.name}.${file.extension}`) => ({
  fileName,
  mime: file.mime ?? null,
  base64: bytesToBase64(file.bytes),
});

/** Has the back end send an e-mail for the member. Null once it is sent, else why not; "" where the back end does not say. */
export async function sendEmail({
  to,
  subject,
  url,
  payload,
  message = null,
  ...attached
}: Email): Promise<string | null> {
  const { file, fileName } = attached;
  const fields = {
    to,
    from: Variables.primaryUser?.emailAddress ?? null,
    subject,
    payload: JSON.stringify(payload),
    url,
    message,
    ...(file && attachment(file, fileName)),
  };
  try {
    const reply = await Api.call('email/send', fields);
    if (!reply) return '';
    // An error speaks of sending too.
    if ('error' in reply) return reply.error;
    return reply.response.includes('sent') ? null : reply.response;
  } catch (error) {
    void LogUtils.log('send_email', error);
    return wordsFor(error);
  }
}
