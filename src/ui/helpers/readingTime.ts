/** Seconds that a notice stays at least. */
const STAY = 1;
/** Letters that are read in a second: English texts need longer than that. */
const PACE = 16;

/** How long a notice has to stay to be read, in seconds. */
export function readingTime(text: string): number {
  const letters = text.replace(/<.*?>/g, '').length;
  return Math.max(STAY, letters / PACE);
}
