import { EMValueItemId } from '../../items/enums';

// What the panels show and the local server holds players to.

/** What it costs to found a guild: an item, and how many of it. */
export const FOUNDING_COST: [item: EMValueItemId, count: number][] = [[EMValueItemId.Diamond, 200]];

// Letters
export const LONGEST_NAME = 10;
export const LONGEST_NOTICE = 200;
export const LONGEST_MESSAGE = 100;

/** How long a leader must have led before another member can take his place, in ms. */
export const LEADER_AWAY = 24 * 3_600_000;

/** How much the help of one fellow takes off the level-up of a box, in ms. */
export const BOX_HELP = 10 * 60_000;

/** How many more tasks a member may buy in a race. */
export const MOST_BOUGHT_TASKS = 3;
