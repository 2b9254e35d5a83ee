import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { configuration } from '../../core/Variables';

const HOME = '/home';

/** What the edition calls its home. */
export const namedHome = (): string => configuration().homeModule || HOME;

/** The page of that name. Should it name none of the app's pages, the app's own home serves. */
export function homeRoute(): string {
  const name = namedHome();
  if (name === HOME || Nav.knows(name)) return name;
  void LogUtils.log('config', `homeModule: no page is named ${name}`);
  return HOME;
}
