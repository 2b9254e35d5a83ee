import type { Call, Reply } from './router.ts';

const quoted = (text: string): string => `"${text.replaceAll('"', '""')}"`;
const line = (texts: string[]): string => `${texts.map(quoted).join(',')}\r\n`;

/** Turns a table into CSV with a header row. */
export function csv({ body }: Pick<Call, 'body'>): Reply {
  const { data }: { data: Record<string, string>[] } = JSON.parse(body);
  const names = [...new Set(data.flatMap(Object.keys))];
  const rows = data.map((row) => names.map((name) => row[name] ?? ''));
  return { status: 200, headers: { 'content-type': 'text/csv' }, body: [names, ...rows].map(line).join('') };
}
