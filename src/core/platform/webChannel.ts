export const CHANNEL = 'App';

/**
 * A script that lets a page send messages to the app, unless the page has its own way. It also sends what the page
 * writes to the console. On a phone the page is its own parent.
 */
export const talk = (channel: string): string => `
window.App = window.App || {
  postMessage: (text) => parent.postMessage({ channel: '${channel}', data: String(text) }, '*')
};
console.log = (...words) => window.App.postMessage(words.join(' '));
`;

/** Puts a script before everything else on the page. */
export const withScript = (html: string, script: string): string => `<!doctype html><script>${script}</script>${html}`;

/** Scheme, host and port of an address; "null" when there is none, as for HTML without an address. */
export function originOf(address: string): string {
  try {
    return new URL(address).origin;
  } catch {
    return 'null';
  }
}
