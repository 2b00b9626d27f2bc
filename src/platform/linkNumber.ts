/** A number that a link or a card names: whole, from 0 up. Anybody can write anything there; what is none counts as 0. */
export function linkNumber(text: string | undefined): number {
  const number = Number(text);
  return Number.isSafeInteger(number) && number > 0 ? number : 0;
}
