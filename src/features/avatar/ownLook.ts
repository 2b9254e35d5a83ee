import type { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { createConfig, type RequestSpec } from '../../clients/avatar/avatar';
import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
import { Queue } from '../../core/stores/Queue';

/** The look that is being made, and the page on which the member is. */
export interface AvatarWizardState {
  avatarConfig: AvatarConfig;
  wizardPage: number;
}

/** What she has made in this run: on show before it is kept, on every page that shows her figure. */
export const ownLook = new Observer<{ look: AvatarConfig; isUnsaved: boolean } | null>(null);
/** What she has left half made. */
export const begunLook = new Observer<AvatarWizardState | null>(null);

/** Two looks are saved in the order in which they were made. */
let sending = new Queue();

onMemberChange(() => {
  ownLook.setValue(null);
  begunLook.setValue(null);
  // What is still on its way never ends: the next member's would wait for it.
  sending = new Queue();
});

export async function saveLook(look: AvatarConfig, spec: RequestSpec): Promise<void> {
  begunLook.setValue(null);
  ownLook.setValue({ look, isUnsaved: false });
  const { success } = await sending.run('look', () => createConfig(look, spec));
  if (ownLook.latest?.look === look) ownLook.setValue({ look, isUnsaved: !success });
}
