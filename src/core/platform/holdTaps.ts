/** On a phone taps can't be blocked without blocking scrolling too, so buttons call `ifMeant` instead. */
export function holdTaps(_isHeld: boolean): void {}
