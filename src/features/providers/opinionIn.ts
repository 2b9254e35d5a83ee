import { type KeyMap, list, nested, parseJson, record, text } from '../../core/records';
import { formatBotData } from '../../kit/web/formatBotData';

class Opinion extends record({ result: text, rating: text, anyComment: text, unpleasantExperience: text }) {}
class Opinions extends record({ rating: list(nested(Opinion)) }) {}

const schema = { rating: ['result', 'rating', 'anyComment', 'unpleasantExperience'] };

/** What the member has told a bot of an appointment or a call; null when she has not rated it. */
export function opinionIn(data: string): { rating: string; comment: string } | null {
  const [opinion] = Opinions.fromMap(parseJson(formatBotData(data, { schema })) as KeyMap).rating ?? [];
  const { result, rating, anyComment } = opinion ?? {};
  if (!result || !rating) return null;
  // "5 stars" is a 5.
  return { rating: rating.slice(0, 1), comment: [result, anyComment].filter(Boolean).join('/') };
}
