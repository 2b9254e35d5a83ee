import { nullOnError } from '../../core/log/nullOnError';
import { Nav } from '../../core/Nav';
import { reminders } from '../../core/reminders';
import { getString } from '../../core/Variables';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { showInfoPopup } from '../../kit/prompts/showInfoPopup';
import { logout } from './signIn';

async function leave(): Promise<void> {
  // Not after an hour away: then she hasn't read them yet.
  void nullOnError('clear_reminders', reminders.dismissMessages);
  await logout();
  Nav.closeDownTo('/');
}

export function confirmLogout(): void {
  const text = getString();
  const actions = (close: () => void) => (
    <>
      <LinkButton label="CANCEL" onPress={close} />
      <PrimaryOutlineButton
        label="CONTINUE"
        onPress={() => {
          close();
          void leave();
        }}
      />
    </>
  );
  showInfoPopup(text.logout, text.thisWillLogYouOut, actions, { secondRowText: text.usernameAndPassword });
}
