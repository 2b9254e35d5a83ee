import { changeState } from '../../core/AppStatus';
import { Nav } from '../../core/Nav';
import { onMemberChange } from '../../core/session';
import { configuration } from '../../core/Variables';

/** The open pages of a member whose access has run out, while she signs in above them. The `notice` has only sent her there. */
let left: { pages: string[]; notice?: string } | null = null;
// Somebody else has signed in there: her pages are not for them.
onMemberChange(() => {
  if (left) Nav.close(left.pages);
  left = null;
});

/**
 * Somebody has signed in: the app starts again, and the page where they did stays until the home can be drawn. Whoever has
 * only renewed her access finds her pages as she left them, with all that she has typed.
 */
export function openApp(): void {
  const hers = left;
  if (hers) Nav.close(Nav.pagesAbove('/').filter((id) => id === hers.notice || !hers.pages.includes(id)));
  else changeState('launching');
}

/** Leads a member whose access has run out to the sign-in. Whoever comes back without one finds the `notice` again. */
export async function signInAgain(notice?: string): Promise<void> {
  if (left) return;
  left = { pages: Nav.pagesAbove('/'), notice };
  await Nav.push(configuration().useSingleSignOn ? '/single-sign-on' : '/login');
  left = null;
}
