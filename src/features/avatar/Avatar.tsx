import { type ComponentProps, useEffect, useEffectEvent } from 'react';
import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import type { RequestSpec } from '../../clients/avatar/avatar';
import { SIGN_IN_AGAIN } from '../../core/http/errorMessage';
import { injected } from '../../core/injected';
import { Nav } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { getString } from '../../core/Variables';
import { useRetryOnReturn } from '../../kit/loading/useRetryOnReturn';
import { AvatarCard } from './AvatarCard';
import { AvatarCreate } from './AvatarCreate';
import { AvatarDisplay } from './AvatarDisplay';
import { AvatarFigure, NEAR } from './figure/AvatarFigure';
import { firstLook } from './options';
import { UNSAVED } from './Unsaved';
import { type MemberAvatar, useAvatar } from './useAvatar';

/** The figure that invites a member without an avatar to make one. */
const host = AvatarConfig.fromMap({
  ...firstLook.toMap(),
  skinColor: 'skincolor_dark_brown',
  hair: 'hair_medium_5_afro_black',
});

const sadMan = AvatarConfig.fromMap({ ...firstLook.toMap(), gender: 'male' });

/** Shown when the avatar can't be loaded. */
const Avatar404 = (card: Omit<ComponentProps<typeof AvatarCard>, 'figure'>) => (
  <AvatarCard figure={<AvatarFigure look={sadMan} mood="sad" height={NEAR} />} {...card} />
);

interface Props {
  spec: RequestSpec;
  callback: (nudgeData: KeyMap) => void;
}

export const Avatar = ({ spec, callback }: Omit<Props, 'spec'> & { spec: RequestSpec | null }) =>
  spec ? <Known spec={spec} callback={callback} /> : <Avatar404 words="Unable to request avatar" />;

function Known({ spec, callback }: Props) {
  const [avatar, tryAgain] = useAvatar(spec);
  const isMissing = typeof avatar === 'string' && avatar !== 'loading' && avatar !== 'none';
  useRetryOnReturn(isMissing ? tryAgain : null);
  const strings = getString();
  if (avatar === 'loading') return <AvatarCard />;
  if (avatar === 'none')
    return (
      <AvatarCard
        figure={<AvatarFigure look={host} mood="happy" height={NEAR} />}
        words="What do you look like?"
        way="Make your avatar"
        onPress={() => void Nav.push('/avatar-wizard', <AvatarCreate spec={spec} look={firstLook} />)}
      />
    );
  if (avatar === 'signed out')
    return <Avatar404 words={SIGN_IN_AGAIN} way={strings.login} onPress={() => void injected.signInAgain()} />;
  if (typeof avatar === 'string')
    return <Avatar404 words="Error loading avatar" way={strings.tryAgain} onPress={tryAgain} />;
  return <Made spec={spec} callback={callback} avatar={avatar} />;
}

function Made({ avatar, ...asked }: Props & { avatar: MemberAvatar }) {
  const { look, failure, nudges, report } = avatar;
  const [nudge] = nudges;
  const tellSeen = useEffectEvent(() => nudge && report(nudge, 'nudge-viewed'));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the message identifies the nudge
  useEffect(() => void tellSeen(), [nudge?.message]);
  const figure = <AvatarFigure look={look} mood={nudge?.state} height={NEAR} />;
  if (failure) return <AvatarCard figure={figure} words={UNSAVED} {...failure} />;
  const open = () => void Nav.push('/avatar', <AvatarDisplay {...asked} shown={avatar} />);
  return <AvatarCard figure={figure} words={nudge?.message} onPress={open} />;
}
