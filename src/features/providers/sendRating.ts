import { settle } from '../../clients/settle';
import { saveRating } from '../../clients/virtual-care/bookings';
import type { Rating } from '../../clients/virtual-care/bookings/Rating';
import { accepted, type Result } from '../../core/models/Result';
import { type KeyMap, list, needed, nested, parseJson, record, text } from '../../core/records';
import { formatBotData } from '../../kit/web/formatBotData';

class Opinion extends record({ result: text, rating: text, anyComment: text, unpleasantExperience: text }) {}
class Opinions extends record({ rating: list(nested(Opinion)) }) {}

const schema = { rating: ['result', 'rating', 'anyComment', 'unpleasantExperience'] };

const opinionIn = (data: string): Opinion | undefined =>
  Opinions.fromMap(parseJson(formatBotData(data, { schema })) as KeyMap).rating?.[0];

/** Sends the rating that a bot has collected. Null when there is none. */
export async function sendRating(
  data: string,
  about: Pick<Rating, 'ratingReferenceId' | 'ratingType'>,
): Promise<Result | null> {
  let hasRated = true;
  const result = await settle('save_rating', () => {
    const opinion = opinionIn(data);
    hasRated = opinion !== undefined;
    if (!opinion) return Promise.resolve(accepted);
    const comment = [needed(opinion.result, 'result'), opinion.anyComment].filter(Boolean).join('/');
    // "5 stars" is a 5.
    const rating = needed(opinion.rating || null, 'rating').slice(0, 1);
    return saveRating({ ...about, rating, comment }).then(() => accepted);
  });
  return hasRated ? result : null;
}
