import type { ComponentType } from 'react';
import { Nav } from '../../core/Nav';
import type { Practice } from './PracticeSearch';

/** For a field that is filled by a search: answers the name of the practice, which `keep` receives whole. */
export async function choosePractice(
  Selector: ComponentType & { path: string },
  keep: (practice: Practice) => void,
): Promise<string | null> {
  const practice = await Nav.push<Practice>(Selector.path, <Selector />);
  if (!practice) return null;
  keep(practice);
  return practice.name ?? '';
}
