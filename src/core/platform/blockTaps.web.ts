/** While this attribute is set, touches only scroll: see `public/index.html`. */
export const blockTaps = (isHeld: boolean): void => void document.body.toggleAttribute('data-taps-held', isHeld);
