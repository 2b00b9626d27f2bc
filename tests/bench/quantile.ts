/** The time that this part of all times doesn't exceed. */
export const quantile = (times: number[], part: number) => times.sort((a, b) => a - b)[Math.floor(times.length * part)];
