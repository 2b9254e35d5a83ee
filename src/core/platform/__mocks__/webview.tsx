export const WebFrame = () => null;
