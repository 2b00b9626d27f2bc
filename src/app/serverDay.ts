/** The server's calendar is that of UTC+8, wherever the device is. */
export const SERVER_ZONE = 8 * 60 * 60 * 1000;
export const ONE_DAY = 24 * 60 * 60 * 1000;

/** A date whose local fields read as the server's wall clock. */
export function serverDate(time: number) {
  const date = new Date(time + SERVER_ZONE);
  return new Date(
    date.getUTCFullYear(),
    date.getUTCMonth(),
    date.getUTCDate(),
    date.getUTCHours(),
    date.getUTCMinutes(),
    date.getUTCSeconds(),
    date.getUTCMilliseconds(),
  );
}

/** The instant at which the server's day of `time` began. */
export function startOfServerDay(time: number) {
  return Math.floor((time + SERVER_ZONE) / ONE_DAY) * ONE_DAY - SERVER_ZONE;
}
