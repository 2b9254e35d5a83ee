import { use } from 'react';
import { GO_ON_AFTERWARDS, SIGN_IN_AGAIN } from '../../core/http/errorMessage';
import { injected } from '../../core/injected';
import { PageId } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { OutcomePage, type OutcomeProps } from './OutcomePage';

/** Replaces the outcome of a request when the session has expired. It closes once the member has signed in. */
export function SignedOutPage(props: Pick<OutcomeProps, 'title'>) {
  const id = use(PageId);
  return (
    <OutcomePage
      {...props}
      asset="assets/images/info.png"
      heading={SIGN_IN_AGAIN}
      description={GO_ON_AFTERWARDS}
      label={getString().login}
      onPress={() => void injected.signInAgain(id)}
    />
  );
}
