import { httpPost } from '../http/http';
import type { FileDetails } from '../models/FileDetails';
import { postEmail } from '../slots';
import { configuration, Variables } from '../Variables';

type Row = Readonly<Record<string, string>>;

/** Has the table written as CSV. Fails unless the service has written it: an error page is no table. */
async function toCSV(rows: readonly Row[], name: string): Promise<FileDetails> {
  const reply = await httpPost(
    configuration().csvGeneratorUrl ?? '',
    {},
    { body: JSON.stringify({ data: rows, name }) },
  );
  if (reply.status !== 200) throw new Error(`The table could not be written: status ${reply.status}`);
  return { name, extension: 'csv', mime: 'text/csv', bytes: reply.bytes };
}

/** Sends the member a table as a CSV file by e-mail. Fails when it was not sent. */
export async function exportCSV(rows: readonly Row[], name: string, template: string | null): Promise<void> {
  const file = await toCSV(rows, name);
  const { password, keloToken, ...member } = Variables.primaryUser?.toMap() ?? {};
  const refusal = await postEmail({
    file,
    payload: member,
    subject: name,
    link: template,
    recipient: Variables.primaryUser?.emailAddress ?? null,
    message: '',
  });
  if (refusal !== null) throw new Error('The e-mail was refused');
}
