/** Addresses can come from a server, so nothing but a web page is ever opened. */
export function isWebAddress(text: string): boolean {
  const allowed = /^https?:\/\/[^\s/]/i.test(text);
  if (!allowed) console.warn('Refused to open something that is not a web address');
  return allowed;
}

/** Opens a browser window that cannot reach back into the game. False where there can be none. */
export function openWindow(url: string): boolean {
  if (!isWebAddress(url) || !globalThis.open) return false;
  globalThis.open(url, '_blank', 'noopener');
  return true;
}

/** A query parameter of the page's address; empty when there is none. */
export function getUrlParam(name: string): string {
  return new URLSearchParams(globalThis.location?.search).get(name) ?? '';
}
