import { query } from '../../core/http/http';
import { getParams } from '../../core/utils';

/** The player of a video, for its own address ("…/watch?v=ID") or the one that is shared ("…/ID?si=9"). */
export function playerAddress(url: string): string {
  const id = getParams(url).v || url.split(/[?#]/)[0]?.split('/').at(-1) || '';
  return `https://www.youtube.com/embed/${query(id)}`;
}
