import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { configuration } from '../../core/Variables';

const HOME = '/home';

/** The page that the edition calls its home. Should it name none of the app's pages, the app's own home serves. */
export function homeRoute(): string {
  const { homeModule } = configuration();
  if (!homeModule || Nav.knows(homeModule)) return homeModule || HOME;
  void LogUtils.log('config', `homeModule: no page is named ${homeModule}`);
  return HOME;
}
