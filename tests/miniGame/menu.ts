/** The host's own menu button, in points from the screen's upper left corner. */
export const MENU = { top: 60, right: 383, bottom: 92, left: 296, width: 87, height: 32 };
