/** Under this mark only what scrolls takes touches; `public/index.html` says so. */
export const holdTaps = (isHeld: boolean): void => void document.body.toggleAttribute('data-taps-held', isHeld);
