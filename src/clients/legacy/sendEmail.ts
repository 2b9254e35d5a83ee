import { Api } from '../../core/http/Api';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import type { KeyMap } from '../../core/records';
import { bytesToBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { settle } from '../settle';
import { outcomeOf } from './outcomeOf';

interface Email {
  to: string | null;
  subject: string;
  /** Address of the page that the e-mail is made from, and what that page shows. */
  url: string | null;
  payload: KeyMap;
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

/** "E-mail sent", but neither "could not be sent" nor "Failed: sent too often". */
const tellsOfSending = (words: string): boolean =>
  /\bsent\b/i.test(words) && !/\b(not|never|cannot|unable|fail\w*|error)\b|n['’]t\b/i.test(words);

/** No page shows what went out by e-mail: there is nothing to look at. */
const IN_DOUBT = 'This may have arrived, though no answer has come. Please contact support before you send it again.';

/** Has the back end send an e-mail for the member. Never fails. */
export async function sendEmail({ to, subject, url, payload, ...attached }: Email): Promise<Result> {
  const { file, fileName } = attached;
  const outcome = await settle('send_email', () => {
    const fields = {
      to,
      from: Variables.primaryUser?.emailAddress ?? null,
      subject,
      payload: JSON.stringify(payload),
      url,
      message: null,
      ...(file && attachment(file, fileName)),
    };
    return Api.call('email/send', fields).then((reply) => outcomeOf(reply, tellsOfSending));
  });
  return outcome.isUnknown ? { ...outcome, message: IN_DOUBT } : outcome;
}
