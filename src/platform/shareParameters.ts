/** What a share adds to its card: `&teamId=7&sendPlayerName=…`. Players' names may hold any character. */
export function shareParameters(values: Record<string, string | number>): string {
  return Object.entries(values)
    .map(([key, value]) => `&${key}=${encodeURIComponent(value)}`)
    .join('');
}
