/** How long a press on a button may last. */
const PRESS = 300;

/** Waits for the end of a press. An error message that appears during it would move the button away. */
export const afterPress = (work: () => void): void => void setTimeout(work, PRESS);
