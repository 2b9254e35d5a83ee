import { type Asking, Nav, usePage } from '../../core/Nav';
import type { Credentials } from './biometricSignIn';
import { PasswordForm, type PasswordQuestion } from './PasswordForm';

const PASSWORD = '/confirm-password' as Asking<Credentials>;

export function ConfirmPasswordWidget(question: PasswordQuestion) {
  const { close } = usePage(PASSWORD);
  return <PasswordForm {...question} styleKey="ConfirmPasswordWidget" onConfirmed={close} />;
}

/** Null when the member goes back. */
ConfirmPasswordWidget.ask = (question: PasswordQuestion) => Nav.push(PASSWORD, <ConfirmPasswordWidget {...question} />);
