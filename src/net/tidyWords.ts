/** Line breaks, and what isn't seen: control signs, and those that turn around the direction of what follows. */
const ODD = /[^ -~\u00a0-\u061b\u061d-\u200d\u2010-\u2027\u202f-\u2065\u206a-\uffff]/g;

/** What a stranger has written, with so many letters and lines at most, and without signs that nobody sees. */
export function tidyWords(text: string, longest: number, lines: number): string {
  if (text.length <= longest && text.search(ODD) < 0) return text;
  let breaks = lines - 1;
  return text
    .slice(0, longest)
    .replace(/[\uD800-\uDBFF]$/, '')
    .replace(/\r\n?|[\u2028\u2029]/g, '\n')
    .replace(ODD, (sign) => (sign === '\n' && breaks-- > 0 ? sign : /\s/.test(sign) ? ' ' : ''));
}
