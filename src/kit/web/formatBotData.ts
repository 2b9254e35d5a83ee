import { isKeyMap, own, parseJson, refuse } from '../../core/records';
import { decodeBase64 } from '../../core/utils';

/** Questions that belong together, by the name of their group. */
type Schema = Readonly<Record<string, readonly string[]>>;

/** The answers to each question, in the order in which the questions were first answered. */
function answersByQuestion(data: string): Map<string, unknown[]> {
  const list = parseJson(decodeBase64(data));
  if (!Array.isArray(list)) return refuse('', 'list', list);
  const answers = new Map<string, unknown[]>();
  for (const [index, answer] of list.entries()) {
    if (!isKeyMap(answer)) return refuse(`[${index}]`, 'object', answer);
    const question = own(answer, 'key') ?? own(answer, 'text');
    // An answer without a name is dropped, so that the member doesn't lose the others.
    if (typeof question !== 'string') continue;
    answers.set(question, [...(answers.get(question) ?? []), own(answer, 'value') ?? null]);
  }
  return answers;
}

/**
 * Converts the result of a chat bot to one JSON object, with the answer to each question and a list of rows for each
 * group of the schema. A question outside the groups that was answered more than once is left out.
 */
export function formatBotData(data: string, { schema = {} }: { schema?: Schema } = {}): string {
  // In a link's query, the "+" of base64 arrives as a blank.
  const answers = answersByQuestion(data.replaceAll(' ', '+'));
  const output = new Map<string, string>();
  for (const [question, values] of answers) {
    const [group, members] = Object.entries(schema).findLast(([, keys]) => keys.includes(question)) ?? [];
    if (!group || !members) {
      if (values.length === 1) output.set(question, JSON.stringify(values[0]));
      continue;
    }
    // The question of the group that was answered first decides how many rows there are.
    if (!output.has(group)) output.set(group, `[${values.map((_, row) => rowOf(answers, members, row)).join()}]`);
  }
  return jsonObject([...output]);
}

/** One row of a group. */
function rowOf(answers: Map<string, unknown[]>, members: readonly string[], row: number): string {
  const answered = members.filter((member) => (answers.get(member)?.length ?? 0) > row);
  return jsonObject(answered.map((member) => [member, JSON.stringify(answers.get(member)?.[row])]));
}

/** Builds an object from JSON values. A JavaScript object would move numeric keys to the front. */
const jsonObject = (members: readonly [key: string, json: string][]): string =>
  `{${members.map(([key, json]) => `${JSON.stringify(key)}:${json}`).join()}}`;
