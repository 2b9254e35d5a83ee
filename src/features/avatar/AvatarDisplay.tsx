import { useState } from 'react';
import type { RequestSpec } from '../../clients/avatar/avatar';
import { Nav } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { Page } from '../../kit/Page';
import { AvatarCreate } from './AvatarCreate';
import { AvatarStage } from './AvatarStage';
import { coloursOf } from './colours';
import { NudgeCarousel } from './NudgeCarousel';
import { Unsaved } from './Unsaved';
import { type MemberAvatar, useAvatar } from './useAvatar';

interface Props {
  spec: RequestSpec;
  /** What the card shows that was tapped. The page shows it too until it has loaded the avatar itself. */
  shown: MemberAvatar;
  /** Receives the data of a tapped nudge. */
  callback: (nudgeData: KeyMap) => void;
}

/** The avatar with its nudges. Its mood is that of the current nudge. */
export function AvatarDisplay({ spec, shown, callback }: Props) {
  const [avatar] = useAvatar(spec);
  const { look, failure, nudges, report } = typeof avatar === 'string' ? shown : avatar;
  const [chosen, setChosen] = useState(0);
  // A refetched list may be shorter.
  const index = Math.min(chosen, nudges.length - 1);
  const { background, card } = coloursOf(spec.schemeCode);
  const edit = () => void Nav.push('/avatar-wizard', <AvatarCreate spec={spec} look={look} />);
  return (
    <Page flush background={background} appBar={<AppBarWidget title="Your avatar" />}>
      <AvatarStage
        look={look}
        mood={nudges[index]?.state}
        background={background}
        header={<PrimaryOutlineButton label="Edit" spoken="Edit your avatar" onPress={edit} />}
      >
        {failure && <Unsaved {...failure} />}
        <NudgeCarousel
          nudges={nudges}
          index={index}
          onIndex={setChosen}
          cardColor={card}
          callback={callback}
          report={report}
        />
      </AvatarStage>
    </Page>
  );
}
