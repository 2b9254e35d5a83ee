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
async function toCSV(rows: readonly Row[], name: string): Promise<FileDetails> {
  const data = rows.map((row) =>
    Object.fromEntries(Object.entries(row).map(([column, value]) => [column, withoutFormula(value)])),
  );
  const body = JSON.stringify({ data, name });
  const { bytes, text } = await fetchReply(configuration().csvGeneratorUrl, { body });
  parseReply(text, () => {});
  return { name, extension: 'csv', mime: 'text/csv', bytes };
}

/** E-mails the member a table as a CSV file. Fails when the file can't be made. */
export async function exportCSV(rows: readonly Row[], name: string, template: string | null): Promise<Result> {
  const file = await toCSV(rows, name);
  const { password, keloToken, ...member } = Variables.primaryUser?.toMap() ?? {};
  const to = Variables.primaryUser?.emailAddress ?? null;
  return sendEmail({ file, payload: member, subject: name, url: template, to });
}
