import { Nav, type OpenName } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { DynamicWidgetsPage } from './DynamicWidgetsPage';

/** The feed's path is also the page's route name, because flows return to it by that name. */
export const openFeedPage = (path: string, data: KeyMap, tapped: string | null): Promise<unknown> =>
  Nav.push(path as OpenName, <DynamicWidgetsPage mode="normal" path={path} data={data} />, tapped);
