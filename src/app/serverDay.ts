/** The server's calendar is that of UTC+8, wherever the device is. */
export const SERVER_ZONE = 8 * 60 * 60 * 1000;
export const ONE_DAY = 24 * 60 * 60 * 1000;

/** The instant at which the server's day of `time` began. */
export function startOfServerDay(time: number) {
  return Math.floor((time + SERVER_ZONE) / ONE_DAY) * ONE_DAY - SERVER_ZONE;
}
