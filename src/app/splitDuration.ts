/** The parts of a duration in seconds. A second that has only begun doesn't count. */
export function splitDuration(duration: number) {
  const seconds = Math.floor(duration);
  const minutes = Math.floor(seconds / 60);
  /** All of them, also those of whole days. */
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  return { days, hours, hoursOfDay: hours - 24 * days, minutes: minutes - 60 * hours, seconds: seconds - 60 * minutes };
}
