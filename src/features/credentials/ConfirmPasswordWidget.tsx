import { Nav, usePage } from '../../core/Nav';
import type { Credentials } from './biometricSignIn';
import { PasswordForm, type Question } from './PasswordForm';

/** Closes with the confirmed credentials. */
export function ConfirmPasswordWidget(question: Question) {
  const { close } = usePage();
  return <PasswordForm {...question} styleKey="ConfirmPasswordWidget" onConfirmed={close} />;
}

/** Null when the member goes back. */
ConfirmPasswordWidget.ask = (question: Question): Promise<Credentials | null> =>
  Nav.push<Credentials>('/confirm-password', <ConfirmPasswordWidget {...question} />);
