import { keyMap, list, named, nested, or, record, text } from '../../core/records';

/** A text that is empty where there is none. */
const words = or(text, '');

/** How the member's figure looks, as value codes of the wizard's choices. */
export class AvatarConfig extends record({
  /** "wizard_3" for a look that was made in the wizard. */
  avatarVersion: words,
  eyeColor: words,
  eyebrowColor: words,
  facialHair: words,
  gender: words,
  hair: words,
  pants: words,
  shirt: words,
  skinColor: words,
  spectacles: words,
}) {
  /** A member who has made none has a look without a single value. */
  get isNone(): boolean {
    return Object.values(this.toMap()).every((value) => value === '');
  }
}

/** A word about the member's health, which her figure brings. */
export class NudgeAction extends record({
  message: words,
  /** The mood that the figure takes with it. */
  state: words,
  /** What a tap leads to: "url" or "path", "transitionUrl", "title". */
  nudgeData: keyMap,
  /** What the button says; empty where there is nothing to open. */
  tapHereText: words,
}) {}

/** The member's look, and what there is to tell her. */
export class AvatarResponse extends record({
  avatarConfig: nested(AvatarConfig),
  nudgeActions: named('nudgeData', list(nested(NudgeAction))),
}) {}
