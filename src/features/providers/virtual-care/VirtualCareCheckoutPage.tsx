import { useEffect, useRef } from 'react';
import { orNull } from '../../../core/log/orNull';
import { type Args, Nav, openPage, type PageName, usePage } from '../../../core/Nav';
import { getParams, pause } from '../../../core/utils';
import { configuration, getString, Variables } from '../../../core/Variables';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { keepInSight } from '../../../kit/untilAtRest';
import { BotWidget } from '../../../kit/web/BotWidget';
import { sendRating } from '../sendRating';

const PATH = '/virtual-care-checkout';

/** To the page that the bot has named, with only the home beneath it; else to the home. */
async function leadOn(next: Args): Promise<void> {
  const way = Nav.pagesAbove('/');
  if (next.path) {
    const route = `/${next.path}` as PageName;
    await orNull('bot_route', async () => {
      await Nav.load(route);
      void Nav.push(`${route}?${new URLSearchParams(next)}`);
    });
  }
  Nav.close(way);
}

/** Asks how a video call was. Its address names the call. */
export function VirtualCareCheckoutPage({ call }: { call: string }) {
  const { close } = usePage();
  useEffect(keepInSight, []);
  /** Where the bot wants to lead the member afterwards. */
  const next = useRef<Args>({});
  const end = async (data: string) => {
    const outcome = await sendRating(data, {
      ratingReferenceId: call.split('/').at(-1) ?? null,
      ratingType: 'virtualCare',
    });
    if (!outcome) return close();
    await leadOn(next.current);
    if (!outcome.success) await AlertPage.showRefusal('Your rating was not sent', outcome);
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

/** Opens a moment after a call, unless there was none, the page that called has gone, or the edition has no bot that asks. */
VirtualCareCheckoutPage.follow = async (call: string | null, caller: string, moment: number): Promise<void> => {
  if (!call || !configuration().postvcbot) return;
  await pause(moment);
  if (openPage(caller)) await Nav.push(PATH, <VirtualCareCheckoutPage call={call} />);
};
