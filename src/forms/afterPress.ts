/** How long a finger may rest on a button. */
const PRESS = 300;

/** Waits for the end of a press that may just have begun: a message that comes in between moves the button away. */
export const afterPress = (work: () => void): void => void setTimeout(work, PRESS);
