/** The emoji that players send each other, and in how many pictures each moves. */
export const FACES = [
  'smiling-face-with-heart-eyes',
  'rolling-on-the-floor-laughing',
  'loudly-crying-face',
  'angry-face',
  'thumbs-up',
  'partying-face',
  'sleeping-face',
  'fire',
  'party-popper',
  'thinking-face',
  'flexed-biceps',
  'waving-hand',
] as const;
export const FRAMES = 4;
