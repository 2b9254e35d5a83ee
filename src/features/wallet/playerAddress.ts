import { query } from '../../core/http/http';
import { getParams } from '../../core/utils';

/** The embedded player's address, for a page link ("…/watch?v=ID") or a share link ("…/ID?si=9"). */
export function playerAddress(url: string): string {
  const id = getParams(url).v || url.split(/[?#]/)[0]?.split('/').at(-1) || '';
  return `https://www.youtube.com/embed/${query(id)}`;
}
