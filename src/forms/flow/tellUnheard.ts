import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilAtRest } from '../../kit/untilAtRest';
import { soon } from './soon';
import { ledgers, type Underway, underway } from './underway';

/** Nobody has heard of it, but its record may tell. */
async function lookUp(request: Underway): Promise<void> {
  const [, load] = [...ledgers].find(([kind]) => request.about.startsWith(kind)) ?? [];
  if (!load || request.news || request.before === null) return;
  const isMade = await soon('look_up', async () => {
    const ledger = await load();
    return ledger.isMade(await ledger.read(), request.asked, request.before);
  });
  if (isMade) request.news = request.sentence({ success: true, message: null });
}

/** Tells the member once, when her home opens, what she could not be told before. Ends once she has seen to it. */
export async function tellUnheard(): Promise<void> {
  const unheard = await underway.unheard();
  await Promise.all(unheard.map(lookUp));
  const pages = new Set(unheard.map(({ page }) => page));
  for (const page of pages) {
    await untilAtRest();
    // Whoever has gone on already is told at her next home.
    if (Nav.pagesAbove('/').length > 0) return;
    // What is still to be sent was noted before the request, and stands beside the button that leads there.
    const requests = unheard.filter((request) => request.page === page).reverse();
    const words = requests.map((request) => request.words).join('\n\n');
    const { ok } = getString();
    const asset = 'assets/images/question_mark.png';
    const answer = await AlertPage.show('', words, page ? ['Take me there', ok] : [ok], { asset, sends: true });
    await Promise.all(requests.map((request) => underway.tell(request, request.news)));
    if (page && answer === 0) await Nav.open(page);
  }
}
