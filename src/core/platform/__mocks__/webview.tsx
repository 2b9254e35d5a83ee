/** No site in a test. */
export const WebFrame = () => null;
