import { saveRating } from '../../clients/virtual-care/bookings';
import { orNull } from '../../core/log/orNull';
import { Nav, usePage } from '../../core/Nav';
import { list, nested, record, text } from '../../core/records';
import { getParams } from '../../core/utils';
import { configuration, getString, Variables } from '../../core/Variables';
import { BotWidget } from '../../kit/web/BotWidget';
import { formatBotData } from '../../kit/web/formatBotData';
import type { MedicationSchedule } from './MedicationSchedule';

type Courses = readonly MedicationSchedule[];

class Opinion extends record({ rating: text, additionalNote: text }) {}
class Conversation extends record({ rating: list(nested(Opinion)) }) {}

/** What would end a name within an address. */
const escaped = (name: string | null): string => (name ?? '').replace(/[%&#+]/g, encodeURIComponent);

export const botAddress = (courses: Courses): string =>
  `${configuration().postmedicationbot}?uid=${Variables.primaryUser?.id}&medicationName=${courses.map(({ name }) => escaped(name)).join()}`;

/** Passes on how the member feels after her medicine. What the bot says without a rating is talk. */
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

/** Asks how the member feels once a course has ended. */
export function CourseCompleteWidget({ courses }: { courses: Courses }) {
  const { close } = usePage();
  return (
    <BotWidget
      url={botAddress(courses)}
      title={getString().medication}
      onAction={(action) => void orNull('course_rating', () => rate(courses, action))}
      end={() => close()}
    />
  );
}

/** Ends once the member has left the conversation; at once in an edition without the bot that asks. */
CourseCompleteWidget.show = async (courses: Courses): Promise<void> => {
  if (configuration().postmedicationbot) await Nav.push('/course-complete', <CourseCompleteWidget courses={courses} />);
};
