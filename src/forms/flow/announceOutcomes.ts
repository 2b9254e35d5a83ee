import { Nav, openPage } from '../../core/Nav';
import { forMember, onMemberChange } from '../../core/session';
import { getString } from '../../core/Variables';
import { withTimeout } from '../../core/withTimeout';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { hasRead } from './hasRead';
import { OWED, type PendingRequest, pendingRequests } from './pendingRequests';
import { recordChecks } from './recordChecks';

const TIMEOUT = 5_000;
const NOT_NEEDED = 'Not needed';

/** Reads the back end's record, if it can tell what became of the request. */
async function lookUp(request: PendingRequest): Promise<void> {
  const { kind, status, asked, before, isRecent } = request;
  const load = recordChecks.get(kind);
  if (!load || status !== 'unknown' || !before || !isRecent) return;
  const isMade = await withTimeout(TIMEOUT, 'look_up', async () => {
    const check = await load();
    return check.isMade(await check.read(), asked, before.value);
  });
  if (isMade) request.status = 'accepted';
}

/** Returns the page that the member has opened meanwhile: then she has not been told everything. */
async function tellOutcomes(): Promise<ReturnType<typeof openPage>> {
  const untold = await pendingRequests.untold();
  await Promise.all(untold.map(lookUp));
  const pages = new Set(untold.map(({ page }) => page));
  for (const page of pages) {
    await untilUserIdle();
    const [opened] = Nav.pagesAbove('/');
    if (opened !== undefined) return openPage(opened);
    // Documents that are still to be sent go last, next to the button to their page.
    const requests = untold.filter((request) => request.page === page);
    const missing = requests.filter(({ kind }) => kind === OWED);
    const others = requests.filter(({ kind }) => kind !== OWED);
    const words = [...others, ...missing].map((request) => request.words).join('\n\n');
    const buttons = [page && 'Take me there', getString().ok, missing.length > 0 && NOT_NEEDED].filter(Boolean);
    const asset = 'assets/images/question_mark.png';
    const closed = AlertPage.show('', words, buttons as string[], { asset, sends: true });
    if (await hasRead(closed)) await Promise.all(requests.map(pendingRequests.tell));
    const answer = await closed;
    if (answer !== null && buttons[answer] === NOT_NEEDED) await Promise.all(missing.map(pendingRequests.remove));
    if (page && answer === 0) await Nav.open(page);
  }
  return null;
}

/** True also while she is on another page: a second run would tell her the same again. */
let isTelling = false;
onMemberChange(() => {
  isTelling = false;
});

/**
 * When the home opens, tells the member about requests of an earlier run: the app was closed, or she was signed out,
 * before she had read what became of them. Ends when she has answered. If she has opened a page by then, it ends at once,
 * and she is told when she comes back.
 */
export async function announceOutcomes(): Promise<void> {
  if (isTelling) return;
  isTelling = true;
  const opened = await tellOutcomes().finally(() => {
    isTelling = false;
  });
  if (!opened) return;
  isTelling = true;
  void forMember(() => opened.closed).then(() => {
    isTelling = false;
    return announceOutcomes();
  });
}
