import { OutcomePage, type OutcomeProps } from './OutcomePage';

interface Props extends OutcomeProps {
  label: string;
}

/** The last page of a flow that failed. */
export const ErrorPage = (props: Props) => <OutcomePage {...props} asset="assets/images/icon_error_bg.png" />;
