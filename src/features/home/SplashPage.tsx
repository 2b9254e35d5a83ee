import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { useIsSlow } from '../../kit/useIsSlow';

/** Shown while the app finds out where to begin. */
export const SplashPage = () => (useIsSlow() ? <LoadingWidget /> : null);
