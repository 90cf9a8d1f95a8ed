/** The query of a GET. A nested record or list is flattened one level, and its own key is dropped. */
export function getParamString(params: object): string {
  return Object.entries(params)
    .flatMap(([key, value]) => (typeof value === 'object' && value !== null ? Object.entries(value) : [[key, value]]))
    .filter(([, value]) => value !== undefined)
    .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='))
    .join('&');
}
