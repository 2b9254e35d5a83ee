import type { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { AvatarStage } from './AvatarStage';
import { NudgeCarousel } from './NudgeCarousel';
import { Unsaved } from './Unsaved';

interface Props extends React.ComponentProps<typeof NudgeCarousel> {
  config: AvatarConfig;
  onEdit: () => void;
  /** Sends the look again; null unless it could not be saved. */
  onSaveAgain: (() => void) | null;
}

/** The member's figure, in the mood of what it has to say. */
export const AvatarDisplay = ({ config, onEdit, onSaveAgain, ...carousel }: Props) => (
  <AvatarStage
    look={config}
    mood={carousel.nudges[carousel.index]?.state}
    header={<PrimaryOutlineButton label="Edit" spoken="Edit your avatar" onPress={onEdit} />}
  >
    {onSaveAgain && <Unsaved onRetry={onSaveAgain} />}
    <NudgeCarousel {...carousel} />
  </AvatarStage>
);
