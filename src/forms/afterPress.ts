/** How long a press on a button may last. */
const PRESS = 300;

/**
 * Waits for the end of a press that may have just begun. An error message that appears earlier would move the button
 * away.
 */
export const afterPress = (work: () => void): void => void setTimeout(work, PRESS);
