/** The channel on which a site talks to the app. */
export const CHANNEL = 'App';

/**
 * Gives a page its way to talk to the app, unless it brings its own. What it writes to the console goes there too.
 * On a phone the page is its own parent.
 */
export const talk = (channel: string): string => `
window.App = window.App || {
  postMessage: (text) => parent.postMessage({ channel: '${channel}', data: String(text) }, '*')
};
console.log = (...words) => window.App.postMessage(words.join(' '));
`;

/** The page with a script that runs before everything else on it. */
export const withScript = (html: string, script: string): string => `<!doctype html><script>${script}</script>${html}`;

/** Scheme, host and port of an address; "null" for what has none, such as HTML at hand. */
export function originOf(address: string): string {
  try {
    return new URL(address).origin;
  } catch {
    return 'null';
  }
}
