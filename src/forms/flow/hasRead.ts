import { untilForeground } from '../../core/platform/lifecycle';
import { forMember } from '../../core/session';
import { pause } from '../../core/utils';

const READING_TIME = 1_000;

/**
 * Whether the member has read a page. `closed` resolves when she has left it, to null if she went "back": within a second
 * the page was only in the way of her finger.
 */
export const hasRead = (closed: Promise<unknown>): Promise<boolean> =>
  forMember(async () => {
    await untilForeground();
    return Promise.race([closed.then((answer) => answer !== null), pause(READING_TIME).then(() => true)]);
  });
