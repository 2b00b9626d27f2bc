import type { GDHomeResource } from '../../generated/records';

/** Diamonds for a worker who stays until the load is home. */
export const HIRED_WORKER_COST = 10;
/** Loads that a home has room for. */
export const MOST_FIELDS = 8;
/** New sets of fields that are free each day. */
export const FREE_REFRESHES = 3;

/** A load at which nobody pulls. */
export const isUntouched = ({ ownerGroup, enemyGroup }: GDHomeResource) => !ownerGroup && !enemyGroup;
