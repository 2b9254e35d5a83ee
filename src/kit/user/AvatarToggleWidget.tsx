import { useEffect } from 'react';
import { nullOnError } from '../../core/log/nullOnError';
import { Observer, useObserver } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
import { TempData } from '../../core/stores/TempData';
import { ToggleSettingsListTile } from '../lists/ToggleSettingsListTile';

const KEY = 'showAvatar';

/** Whether the member wants to see her avatar. Null until `readAvatarShown` has read it. */
export const avatarShown = new Observer<boolean | null>(null);

onMemberChange(() => avatarShown.setValue(null));

/** 0 hides the avatar. Members who have never used the switch see it. */
export async function readAvatarShown(): Promise<void> {
  if (avatarShown.latest === null) avatarShown.setValue((await TempData.get(KEY)) !== 0);
}

/** Turns the avatar of the home page on and off. */
export function AvatarToggleWidget() {
  const enabled = useObserver(avatarShown);
  useEffect(() => void readAvatarShown(), []);
  const change = async (position: boolean) => {
    // If the phone is full, the choice holds until the app is closed.
    await nullOnError('show_avatar', () => TempData.save(KEY, position ? 1 : 0));
    avatarShown.setValue(position);
  };
  if (enabled === null) return null;
  return (
    <ToggleSettingsListTile
      title="Enable your avatar"
      subtitle="Shows your avatar in the app"
      value={enabled}
      onChange={(position) => void change(position)}
    />
  );
}
