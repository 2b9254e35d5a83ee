import { saveRating } from '../../clients/virtual-care/bookings';
import { nullOnError } from '../../core/log/nullOnError';
import { Nav, usePage } from '../../core/Nav';
import { list, nested, record, text } from '../../core/records';
import { getParams } from '../../core/utils';
import { configuration, getString, Variables } from '../../core/Variables';
import { BotWidget } from '../../kit/web/BotWidget';
import { formatBotData } from '../../kit/web/formatBotData';
import type { Courses } from './courses';

class Opinion extends record({ rating: text, additionalNote: text }) {}
class Conversation extends record({ rating: list(nested(Opinion)) }) {}

/** Escapes only what would break the query. */
const escaped = (name: string | null): string => (name ?? '').replace(/[%&#+]/g, encodeURIComponent);

export const botAddress = (courses: Courses): string =>
  `${configuration().postmedicationbot}?uid=${Variables.primaryUser?.id}&medicationName=${courses.map(({ name }) => escaped(name)).join()}`;

/** Sends the rating from the chat to the back end. Messages without a rating are ignored. */
export async function rate(courses: Courses, action: string): Promise<void> {
  const { data } = getParams(action);
  if (!data) return;
  const { rating } = Conversation.fromJson(formatBotData(data, { schema: { rating: ['rating', 'additionalNote'] } }));
  const [opinion] = rating ?? [];
  if (!opinion?.rating) return;
  await saveRating({
    ratingReferenceId: courses[0]?.id ?? null,
    rating: opinion.rating.charAt(0),
    comment: `${opinion.additionalNote ?? 'No comment'}. Medications: ${courses.map(({ name }) => name).join()}`,
    ratingType: 'howAreYouFeeling',
  });
}

/** A chat that asks how the member feels after a course. */
export function CourseCompleteWidget({ courses }: { courses: Courses }) {
  const { close } = usePage();
  return (
    <BotWidget
      url={botAddress(courses)}
      title={getString().medication}
      onAction={(action) => void nullOnError('course_rating', () => rate(courses, action))}
      end={() => close()}
    />
  );
}

/** Resolves when the member closes the chat, or at once if the edition has no such chat. */
CourseCompleteWidget.show = async (courses: Courses): Promise<void> => {
  if (configuration().postmedicationbot) await Nav.push('/course-complete', <CourseCompleteWidget courses={courses} />);
};
