import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { configuration, Variables } from '../../core/Variables';
import { fetchReply, parseReply } from '../call';
import { sendEmail } from './sendEmail';

type Row = Readonly<Record<string, string | null>>;

/** A spreadsheet would run a name such as "=HYPERLINK(…)" as a formula, unless an apostrophe comes first. */
const withoutFormula = (value: string | null): string | null =>
  value && /^[=+\-@]./.test(value) && Number.isNaN(Number(value)) ? `'${value}` : value;

/** Has the service write the table as CSV. Fails when it sends an error page instead. */
async function toCSV(rows: readonly Row[], name: string, signal: AbortSignal): Promise<FileDetails> {
  const data = rows.map((row) =>
    Object.fromEntries(Object.entries(row).map(([column, value]) => [column, withoutFormula(value)])),
  );
  const body = JSON.stringify({ data, name });
  const { bytes, text } = await fetchReply(configuration().csvGeneratorUrl, { body, signal });
  parseReply(text, () => {});
  return { name, extension: 'csv', mime: 'text/csv', bytes };
}

interface Options {
  to: string;
  name: string;
  /** The address of the page that the e-mail is made from. */
  template: string | null;
  signal: AbortSignal;
}

/** E-mails a table as a CSV file. Fails when the file can't be made, or the export was cancelled before it was sent. */
export async function exportCSV(rows: readonly Row[], { to, name, template, signal }: Options): Promise<Result> {
  const file = await toCSV(rows, name, signal);
  const { password, keloToken, ...member } = Variables.primaryUser?.toMap() ?? {};
  return sendEmail({ file, payload: member, subject: name, url: template, to, message: '' });
}
