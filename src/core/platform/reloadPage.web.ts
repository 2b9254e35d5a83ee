/**
 * Reloads the page, which signs out and clears the memory. Navigation cancels a reload, as when pages close at a
 * sign-out, so it is repeated until it happens.
 */
export function reloadPage(): void {
  window.location.reload();
  setInterval(() => window.location.reload(), 200);
}
