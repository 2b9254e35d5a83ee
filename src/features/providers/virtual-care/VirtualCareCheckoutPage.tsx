import { useEffect, useRef } from 'react';
import { nullOnError } from '../../../core/log/nullOnError';
import { type Args, Nav, openPage, type PageName, usePage } from '../../../core/Nav';
import { getParams, pause } from '../../../core/utils';
import { configuration, getString, Variables } from '../../../core/Variables';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { preventInterruption } from '../../../kit/untilUserIdle';
import { BotWidget } from '../../../kit/web/BotWidget';
import { sendRating } from '../sendRating';

const PATH = '/virtual-care-checkout';
/** Pause between a call and the rating, in milliseconds. */
const PAUSE = 300;

/** Opens the page that the bot has named. Without one only the home stays, or the flow that the call interrupted. */
async function leadOn(next: Args): Promise<void> {
  const way = Nav.wayHere();
  if (next.path) {
    const route = `/${next.path}` as PageName;
    await nullOnError('bot_route', async () => {
      await Nav.load(route);
      void Nav.push(`${route}?${new URLSearchParams(next)}`);
    });
  }
  Nav.close(way);
}

interface Props {
  /** The address of the call. */
  call: string;
  onRated?: () => void;
}

/** A bot asks for a rating of the video call. */
export function VirtualCareCheckoutPage({ call, onRated }: Props) {
  const { close } = usePage();
  useEffect(preventInterruption, []);
  /** The page that the bot wants to open next. */
  const next = useRef<Args>({});
  const end = async (data: string) => {
    const result = await sendRating(data, {
      ratingReferenceId: call.split('/').at(-1) ?? null,
      ratingType: 'virtualCare',
    });
    if (!result) return close();
    if (result.status === 'accepted') onRated?.();
    await leadOn(next.current);
    if (result.status !== 'accepted') await AlertPage.showRefusal('Your rating was not sent', result);
  };
  return (
    <BotWidget
      url={`${configuration().postvcbot}?uid=${Variables.primaryUser?.id}`}
      title={getString().virtualConsultation}
      onAction={(action) => {
        next.current = getParams(action);
      }}
      end={(data) => void end(data)}
    />
  );
}

/**
 * Asks for the rating after a short pause. Skipped without a call, when the calling page is closed, and in editions
 * without a rating bot.
 */
VirtualCareCheckoutPage.follow = async (call: string | null, caller: string, onRated?: () => void): Promise<void> => {
  if (!call || !configuration().postvcbot) return;
  await pause(PAUSE);
  if (openPage(caller)) await Nav.push(PATH, <VirtualCareCheckoutPage call={call} onRated={onRated} />);
};
