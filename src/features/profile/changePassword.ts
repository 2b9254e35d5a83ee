import { launchOutsideApp } from '../../core/launchOutsideApp';
import { Nav } from '../../core/Nav';
import { configuration, getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';

/** Without single sign-on the password is changed on a website, and an edition may have none. */
export function canChangePassword(): boolean {
  const { useSingleSignOn, resetUrl } = configuration();
  return Boolean(useSingleSignOn || resetUrl);
}

/** Opens a page of the app, or the scheme's own website. */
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
