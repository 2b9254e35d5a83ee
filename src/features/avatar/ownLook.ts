import type { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { createConfig, type RequestSpec } from '../../clients/avatar/avatar';
import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
import { Queue } from '../../core/stores/Queue';

export interface AvatarWizardState {
  avatarConfig: AvatarConfig;
  wizardPage: number;
}

/** The look that she has made since the app started. Shown on every page right away, before it is saved. */
export const ownLook = new Observer<{ look: AvatarConfig; isUnsaved: boolean } | null>(null);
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
  ownLook.setValue({ look, isUnsaved: false });
  const { success } = await sending.run('look', () => createConfig(look, spec));
  if (ownLook.latest?.look === look) ownLook.setValue({ look, isUnsaved: !success });
}
