// How long texts may be, in letters: for the panels, and for the local server.

export const LONGEST_NAME = 10;
export const LONGEST_NOTICE = 200;
export const LONGEST_MESSAGE = 100;
