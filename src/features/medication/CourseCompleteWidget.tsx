import { saveRating } from '../../clients/virtual-care/bookings';
import { nullOnError } from '../../core/log/nullOnError';
import { Nav, usePage } from '../../core/Nav';
import { list, nested, record, text } from '../../core/records';
import { getParams } from '../../core/utils';
import { configuration, getString, Variables } from '../../core/Variables';
import { BotWidget } from '../../kit/web/BotWidget';
import { formatBotData } from '../../kit/web/formatBotData';
import type { MedicationSchedule } from './MedicationSchedule';

type Plans = readonly MedicationSchedule[];

class Opinion extends record({ rating: text, additionalNote: text }) {}
class Conversation extends record({ rating: list(nested(Opinion)) }) {}

/** Escapes only what would break the query. */
const escaped = (name: string | null): string => (name ?? '').replace(/[%&#+]/g, encodeURIComponent);

export const botAddress = (plans: Plans): string =>
  `${configuration().postmedicationbot}?uid=${Variables.primaryUser?.id}&medicationName=${plans.map(({ name }) => escaped(name)).join()}`;

/** Sends the rating from the chat to the back end. Messages without a rating are ignored. */
export async function rate(plans: Plans, action: string): Promise<void> {
  const { data } = getParams(action);
  if (!data) return;
  const { rating } = Conversation.fromJson(formatBotData(data, { schema: { rating: ['rating', 'additionalNote'] } }));
  const [opinion] = rating ?? [];
  if (!opinion?.rating) return;
  await saveRating({
    ratingReferenceId: plans[0]?.id ?? null,
    rating: opinion.rating.charAt(0),
    comment: `${opinion.additionalNote ?? 'No comment'}. Medications: ${plans.map(({ name }) => name).join()}`,
    ratingType: 'howAreYouFeeling',
  });
}

/** A chat that asks how the member feels after a course. */
export function CourseCompleteWidget({ plans }: { plans: Plans }) {
  const { close } = usePage();
  return (
    <BotWidget
      url={botAddress(plans)}
      title={getString().medication}
      onAction={(action) => void nullOnError('course_rating', () => rate(plans, action))}
      end={() => close()}
    />
  );
}

/** Resolves when the member closes the chat, or at once if the edition has no such chat. */
CourseCompleteWidget.show = async (plans: Plans): Promise<void> => {
  if (configuration().postmedicationbot) await Nav.push('/course-complete', <CourseCompleteWidget plans={plans} />);
};
