import { areOfAccess } from '../../core/http/wordsFor';
import { slots } from '../../core/slots';
import { getString } from '../../core/Variables';
import { OutcomePage, type OutcomeProps } from './OutcomePage';

interface Props extends OutcomeProps {
  label: string;
}

/** Ends a flow that failed. */
export function ErrorPage(props: Props) {
  const signIn = () => {
    props.onPress();
    slots.signInAgain();
  };
  const way = areOfAccess(props.description) && { label: getString().login, onPress: signIn };
  return <OutcomePage {...props} {...way} asset="assets/images/icon_error_bg.png" />;
}
