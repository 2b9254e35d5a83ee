import { ErrorPage } from '../../kit/prompts/ErrorPage';

/** Shown when the app cannot start, for example without a connection. */
export const StartErrorPage = ({ onReload }: { onReload: () => void }) => (
  <ErrorPage
    title="Error"
    heading="Error loading app"
    description={'Please check your\nInternet connection'}
    label="Reload"
    onPress={onReload}
  />
);
