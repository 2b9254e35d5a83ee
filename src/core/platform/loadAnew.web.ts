/**
 * Loads the page anew, which signs out and leaves nothing in memory. A move within the page's history calls it off, as
 * when pages close at a sign-out, so it is asked for until it comes.
 */
export function loadAnew(): void {
  window.location.reload();
  setInterval(() => window.location.reload(), 200);
}
