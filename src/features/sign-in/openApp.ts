import { changeState } from '../../core/AppStatus';

/** Starts the app again, now that somebody has signed in. The page where they did stays until the home can be drawn. */
export const openApp = (): void => changeState('launching');
