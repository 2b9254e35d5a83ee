import { useEffect, useEffectEvent } from 'react';
import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import type { RequestSpec } from '../../clients/avatar/avatar';
import { Nav } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { getString } from '../../core/Variables';
import { useRetryOnReturn } from '../../kit/loading/useRetryOnReturn';
import { Avatar404 } from './Avatar404';
import { AvatarCard } from './AvatarCard';
import { AvatarCreate } from './AvatarCreate';
import { AvatarDisplay } from './AvatarDisplay';
import { AvatarFigure, NEAR } from './figure/AvatarFigure';
import { firstLook } from './options';
import { saveLook } from './ownLook';
import { UNSAVED } from './Unsaved';
import { useAvatar } from './useAvatar';

/** The figure that invites a member without an avatar to make one. */
const host = AvatarConfig.fromMap({
  ...firstLook,
  skinColor: 'skincolor_dark_brown',
  hair: 'hair_medium_5_afro_black',
});

interface Props {
  spec: RequestSpec;
  callback: (nudgeData: KeyMap) => void;
}

export const Avatar = ({ spec, callback }: Omit<Props, 'spec'> & { spec: RequestSpec | null }) =>
  spec ? <Known spec={spec} callback={callback} /> : <Avatar404 message="Unable to request avatar" />;

function Known({ spec, callback }: Props) {
  const { look, isUnsaved, isNone, hasFailed, tryAgain, nudges, report } = useAvatar(spec);
  const isMissing = hasFailed && !look;
  useRetryOnReturn(isMissing ? tryAgain : null);
  const nudge = look ? nudges[0] : undefined;
  const tellSeen = useEffectEvent(() => nudge && report(nudge, 'nudge-viewed'));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the message identifies the nudge
  useEffect(() => void tellSeen(), [nudge?.message]);

  if (isMissing) return <Avatar404 message="Error loading avatar" onRetry={tryAgain} />;
  if (isNone)
    return (
      <AvatarCard
        figure={<AvatarFigure look={host} mood="happy" height={NEAR} />}
        words="What do you look like?"
        way="Make your avatar"
        onPress={() => void Nav.push('/avatar-wizard', <AvatarCreate spec={spec} look={null} />)}
      />
    );
  if (!look) return <AvatarCard />;
  const figure = <AvatarFigure look={look} mood={nudge?.state} height={NEAR} />;
  if (isUnsaved) {
    const save = () => void saveLook(look, spec);
    return <AvatarCard figure={figure} words={UNSAVED} way={getString().tryAgain} onPress={save} />;
  }
  const open = () => void Nav.push('/avatar', <AvatarDisplay spec={spec} callback={callback} />);
  return <AvatarCard figure={figure} words={nudge?.message} onPress={open} />;
}
