import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilAtRest } from '../../kit/untilAtRest';
import { underway } from './underway';

/** Tells the member once, when her home opens, what she could not be told before. Ends once she has seen to it. */
export async function tellUnheard(): Promise<void> {
  const unheard = await underway.unheard();
  const pages = new Set(unheard.map(({ page }) => page));
  for (const page of pages) {
    await untilAtRest();
    // Whoever has gone on already is told at her next home.
    if (Nav.pagesAbove('/').length > 0) return;
    const requests = unheard.filter((request) => request.page === page);
    const words = requests.map((request) => request.words).join('\n\n');
    const { ok } = getString();
    const asset = 'assets/images/question_mark.png';
    const answer = await AlertPage.show('', words, page ? ['Take me there', ok] : [ok], { asset, sends: true });
    await Promise.all(requests.map((request) => underway.tell(request, request.news)));
    if (page && answer === 0) await Nav.push(page);
  }
}
