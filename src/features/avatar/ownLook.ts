import type { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { createConfig, type RequestSpec } from '../../clients/avatar/avatar';
import { injected } from '../../core/injected';
import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
import { Queue } from '../../core/stores/Queue';
import { getString } from '../../core/Variables';

export interface AvatarWizardState {
  avatarConfig: AvatarConfig;
  wizardPage: number;
}

/** What the member can do about a look that could not be saved. */
export interface SaveFailure {
  way: string;
  onPress: () => void;
}

/** The look that she has made since the app started. Shown on every page right away, before it is saved. */
export const ownLook = new Observer<{ look: AvatarConfig; failure: SaveFailure | null } | null>(null);
/** The unfinished look in the wizard. */
export const begunLook = new Observer<AvatarWizardState | null>(null);

/** Saves looks one after another, so that the last one wins. */
let sending = new Queue();

onMemberChange(() => {
  ownLook.setValue(null);
  begunLook.setValue(null);
  // A request of the previous member never settles, and would block the next member's saves.
  sending = new Queue();
});

export async function saveLook(look: AvatarConfig, spec: RequestSpec): Promise<void> {
  begunLook.setValue(null);
  ownLook.setValue({ look, failure: null });
  const { status } = await sending.run('look', () => createConfig(look, spec));
  if (status === 'accepted' || ownLook.latest?.look !== look) return;
  const again = () => void saveLook(look, spec);
  const { login, tryAgain } = getString();
  const failure =
    status === 'signed out'
      ? { way: login, onPress: () => void injected.signInAgain().then(again) }
      : { way: tryAgain, onPress: again };
  ownLook.setValue({ look, failure });
}
