import { changeState } from '../../core/AppStatus';
import { Nav } from '../../core/Nav';
import { onMemberChange } from '../../core/session';
import { configuration } from '../../core/Variables';

/**
 * Set while a member whose session has expired signs in again: the pages below the sign-in. `notice` is the page that
 * sent her there.
 */
let left: { pages: string[]; notice?: string } | null = null;
// Another member has signed in instead: she must not see these pages.
onMemberChange(() => {
  if (left) Nav.close(left.pages);
  left = null;
});

/**
 * Called after a sign-in. Starts the app; the current page stays until the home can be drawn. After an expired session
 * the member returns to her open pages, with everything that she has typed.
 */
export function openApp(): void {
  const hers = left;
  if (hers) Nav.close(Nav.pagesAbove('/').filter((id) => id === hers.notice || !hers.pages.includes(id)));
  else changeState('launching');
}

/** Opens the sign-in after the session has expired. If the member goes back instead, she sees the `notice` again. */
export async function signInAgain(notice?: string): Promise<void> {
  if (left) return;
  left = { pages: Nav.pagesAbove('/'), notice };
  await Nav.push(configuration().useSingleSignOn ? '/single-sign-on' : '/login');
  left = null;
}
