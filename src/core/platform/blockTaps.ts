/** On a phone taps can't be blocked without blocking scrolling too, so buttons call `ignoreStrayTaps` instead. */
export function blockTaps(_isHeld: boolean): void {}
