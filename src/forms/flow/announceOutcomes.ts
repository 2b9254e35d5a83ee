import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { type PendingRequest, pendingRequests, recordChecks } from './pendingRequests';
import { withTimeout } from './withTimeout';

const TIMEOUT = 5_000;

/** Reads the back end's record, if it can tell what became of the request. */
async function lookUp(request: PendingRequest): Promise<void> {
  const { about, news, asked, before, isRecent } = request;
  const [, load] = [...recordChecks].find(([kind]) => about.startsWith(kind)) ?? [];
  if (!load || news || !before || !isRecent) return;
  const isMade = await withTimeout(TIMEOUT, 'look_up', async () => {
    const check = await load();
    return check.isMade(await check.read(), asked, before.value);
  });
  if (isMade) request.news = request.sentence({ success: true, message: null });
}

/**
 * When the home opens, tells the member once about requests of an earlier run: the app was closed, or she was signed out,
 * before their outcome could be shown. Ends when she has answered.
 */
export async function announceOutcomes(): Promise<void> {
  const untold = await pendingRequests.untold();
  await Promise.all(untold.map(lookUp));
  const pages = new Set(untold.map(({ page }) => page));
  for (const page of pages) {
    await untilUserIdle();
    // She has already opened a page: the next home tells her.
    if (Nav.pagesAbove('/').length > 0) return;
    // Documents that are still to be sent were stored before their request. They go last, next to the button to their page.
    const requests = untold.filter((request) => request.page === page).reverse();
    const words = requests.map((request) => request.words).join('\n\n');
    const { ok } = getString();
    const asset = 'assets/images/question_mark.png';
    const answer = await AlertPage.show('', words, page ? ['Take me there', ok] : [ok], { asset, sends: true });
    await Promise.all(requests.map((request) => pendingRequests.markTold(request, request.news)));
    if (page && answer === 0) await Nav.open(page);
  }
}
