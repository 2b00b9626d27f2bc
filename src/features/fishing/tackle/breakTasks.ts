/** What lets a piece break through from this quality: rows of FishTask. */
export const breakTasks = (quality: number) => [100 + 2 * quality, 101 + 2 * quality];
