import { launchOutsideApp } from '../../core/launchOutsideApp';
import { Nav } from '../../core/Nav';
import { configuration, getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';

/** With an account of the administrator only its own site does, and the edition may name none. */
export function canChangePassword(): boolean {
  const { useSingleSignOn, resetUrl } = configuration();
  return Boolean(useSingleSignOn || resetUrl);
}

/** Leads to where the member's password can be changed: a page of the app, or the scheme's own site. */
export async function changePassword(): Promise<void> {
  const { useSingleSignOn, resetUrl } = configuration();
  if (useSingleSignOn) return void Nav.push('/new-password');
  const choice = await AlertPage.show(
    'Change password',
    'Please tap forgot password on the member portal to change your password',
    ["Let's go", getString().back],
  );
  if (choice === 0) await launchOutsideApp('soap-reset', resetUrl ?? '');
}
