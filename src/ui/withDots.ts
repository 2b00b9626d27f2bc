/** A text with 0 to 3 dots behind it; it keeps its length while they run. */
export function withDots(text: string, step: number) {
  return text + '.'.repeat(step % 4).padEnd(3);
}
