import { LoadingWidget } from '../../kit/loading/LoadingWidget';

/** Shown while the app finds out where to begin. */
export const SplashPage = () => <LoadingWidget />;
