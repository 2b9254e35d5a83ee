import { OutcomePage, type OutcomeProps } from './OutcomePage';

/** The last page of a flow that worked. */
export const SuccessWidget = (props: OutcomeProps) => (
  <OutcomePage {...props} asset="assets/images/icon_approved_bg.png" label="Got it" />
);
