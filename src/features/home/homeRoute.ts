import { LogUtils } from '../../core/log/LogUtils';
import { Nav, type PageName } from '../../core/Nav';
import { configuration } from '../../core/Variables';

const HOME = '/home';

/** The home page that the edition names. It may not exist: `homeRoute` checks that. */
export const namedHome = () => (configuration().homeModule || HOME) as PageName;

/** Falls back to the default home if the edition names an unknown page. */
export function homeRoute(): PageName {
  const name = namedHome();
  if (name === HOME || Nav.knows(name)) return name;
  void LogUtils.log('config', `homeModule: no page is named ${name}`);
  return HOME;
}
