import { LogUtils } from '../../core/log/LogUtils';
import { Nav, type PageName } from '../../core/Nav';
import { configuration } from '../../core/Variables';

const HOME = '/home';

/** What the edition calls its home. No page may have that name: `homeRoute` checks it. */
export const namedHome = () => (configuration().homeModule || HOME) as PageName;

/** The page of that name. Should it name none of the app's pages, the app's own home serves. */
export function homeRoute(): PageName {
  const name = namedHome();
  if (name === HOME || Nav.knows(name)) return name;
  void LogUtils.log('config', `homeModule: no page is named ${name}`);
  return HOME;
}
