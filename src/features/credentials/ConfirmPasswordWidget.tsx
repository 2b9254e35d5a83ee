import { Nav, usePage } from '../../core/Nav';
import type { Credentials } from './biometricSignIn';
import { PasswordForm, type Question } from './PasswordForm';

/** Closes with what the person has just signed in with. */
export function ConfirmPasswordWidget(question: Question) {
  const { close } = usePage();
  return <PasswordForm {...question} styleKey="ConfirmPasswordWidget" onConfirmed={close} />;
}

/** Null when the person goes back. */
ConfirmPasswordWidget.ask = (question: Question): Promise<Credentials | null> =>
  Nav.push<Credentials>('/confirm-password', <ConfirmPasswordWidget {...question} />);
