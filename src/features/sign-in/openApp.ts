import { changeState } from '../../core/AppStatus';
import { Nav } from '../../core/Nav';

/** Starts the app again, now that somebody has signed in. */
export function openApp(): void {
  changeState('launching');
  Nav.restart();
}
