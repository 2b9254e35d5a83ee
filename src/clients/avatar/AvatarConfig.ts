import { keyMap, list, named, nested, or, record, text } from '../../core/records';

/** An empty text when it is missing. */
const words = or(text, '');

/** The look of the member's figure, as codes of the choices in the wizard. */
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
  /** For a member who hasn't made a look, the back end sends one without values. */
  get isNone(): boolean {
    return Object.values(this.toMap()).every((value) => value === '');
  }
}

/** A tip about the member's health, which her figure shows. */
export class NudgeAction extends record({
  message: words,
  /** The mood that the figure shows with it. */
  state: words,
  /** What a tap opens: "url" or "path", "transitionUrl", "title". */
  nudgeData: keyMap,
  /** The button's label. Empty when there is nothing to open. */
  tapHereText: words,
}) {}

/** The member's look, and the tips for her. */
export class AvatarResponse extends record({
  avatarConfig: nested(AvatarConfig),
  nudgeActions: named('nudgeData', list(nested(NudgeAction))),
}) {}
