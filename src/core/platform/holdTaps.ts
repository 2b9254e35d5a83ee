/** A phone cannot part taps from strokes: whatever can be pressed asks `ifMeant`. */
export function holdTaps(_isHeld: boolean): void {}
