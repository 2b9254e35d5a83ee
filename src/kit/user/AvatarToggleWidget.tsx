import { useEffect, useState } from 'react';
import { orNull } from '../../core/log/orNull';
import { TempData } from '../../core/stores/TempData';
import { ToggleSettingsListTile } from '../lists/ToggleSettingsListTile';

const KEY = 'showAvatar';

/** 0 hides the avatar. Whoever has never used the switch sees it. */
export const isAvatarShown = async (): Promise<boolean> => (await TempData.get(KEY)) !== 0;

/** Turns the avatar of the home on and off. */
export function AvatarToggleWidget() {
  const [enabled, setEnabled] = useState<boolean | null>(null);
  useEffect(() => {
    void isAvatarShown().then(setEnabled);
  }, []);
  const change = async (position: boolean) => {
    // On a full phone the choice still holds for this run.
    await orNull('show_avatar', () => TempData.save(KEY, position ? 1 : 0));
    setEnabled(position);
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
