/** The parameters of the page's address; none where there is no page. */
export function readPageQuery(): Record<string, string> {
  return Object.fromEntries(new URLSearchParams(globalThis.location?.search));
}
