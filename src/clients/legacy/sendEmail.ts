import { Api } from '../../core/http/Api';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import type { KeyMap } from '../../core/records';
import { bytesToBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { settle } from '../settle';
import { resultOf } from './resultOf';

interface Email {
  to: string | null;
  subject: string;
  /** The address of the page that the e-mail is made from. The payload is the data that this page shows. */
  url: string | null;
  payload: KeyMap;
  /** Only the export has one, which is empty. */
  message?: string;
  file?: FileDetails | null;
  /** The file's name in the e-mail. By default it is the full name with the extension added. */
  fileName?: string;
}

// The recipients expect the extension after the full name: "scan.pdf.pdf".
const attachment = (file: FileDetails, fileName = `${file.name}.${file.extension}`) => ({
  fileName,
  mime: file.mime ?? null,
  base64: bytesToBase64(file.bytes),
});

/** True for "E-mail sent", but not for "could not be sent" or "Failed: sent too often". */
const tellsOfSending = (words: string): boolean =>
  /\bsent\b/i.test(words) && !/\b(not|never|cannot|unable|fail\w*|error)\b|n['’]t\b/i.test(words);

/** The usual message asks the member to check first, but no page shows sent e-mails. */
const IN_DOUBT = 'This may have arrived, though no answer has come. Please contact support before you send it again.';

/** Sends an e-mail through the back end. Never fails. */
export async function sendEmail({ to, subject, url, payload, message, file, fileName }: Email): Promise<Result> {
  const result = await settle('send_email', () => {
    const fields = {
      to,
      from: Variables.primaryUser?.emailAddress ?? null,
      subject,
      payload: JSON.stringify(payload),
      url,
      message: message ?? null,
      ...(file && attachment(file, fileName)),
    };
    return Api.call('email/send', fields).then((reply) => resultOf(reply, tellsOfSending));
  });
  return result.status === 'unknown' ? { ...result, message: IN_DOUBT } : result;
}
