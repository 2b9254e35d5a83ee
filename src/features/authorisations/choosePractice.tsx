import type { ComponentType } from 'react';
import { Nav } from '../../core/Nav';
import type { Practice } from './PracticeSearch';

/** For a form field that opens a search. Resolves to the practice's name; `keep` receives the whole practice. */
export async function choosePractice(
  Selector: ComponentType & { path: string },
  keep: (practice: Practice) => void,
): Promise<string | null> {
  const practice = await Nav.push<Practice>(Selector.path, <Selector />);
  if (!practice) return null;
  keep(practice);
  return practice.name ?? '';
}
