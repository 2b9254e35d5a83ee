import { use } from 'react';
import { GO_ON_AFTERWARDS, SIGN_IN_AGAIN } from '../../core/http/errorMessage';
import { injected } from '../../core/injected';
import { PageId } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { OutcomePage, type OutcomeProps } from './OutcomePage';

/** For an outcome page when the session has expired. The page closes once the member has signed in. */
export const signedOut = (page: string) => ({
  asset: 'assets/images/info.png',
  heading: SIGN_IN_AGAIN,
  description: GO_ON_AFTERWARDS,
  label: getString().login,
  onPress: () => void injected.signInAgain(page),
});

export const SignedOutPage = ({ title }: Pick<OutcomeProps, 'title'>) => (
  <OutcomePage title={title} {...signedOut(use(PageId))} />
);
