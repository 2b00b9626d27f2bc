import type { Row } from '../../app/data';

/** Where the rope ends for the intruder; the owner's end is at 0. */
export const ROPE = 10_000;
/** Where the load lies before anybody has pulled. */
export const MIDDLE = ROPE / 2;

/** Everything that decides how fast a load moves. */
export interface Pull {
  /** Workers on each side, hired ones included. */
  owners: number;
  enemies: number;
  /** How heavy the load is. */
  cargo: number;
  /** What fatigue leaves of each side's speed. */
  ownerFactor: number;
  enemyFactor: number;
  /** What low morale leaves of the intruders' strength; null while their morale is fine. */
  lowMorale: number | null;
}

/** How far the load moves in a second: below 0 towards the owner. A tie is his. */
export function ropeSpeed(setting: Row<'Setting'>, pull: Pull): number {
  const { HomeWokerActionPoint, HomeOwnerAdvance, MaxPullSpeedParameter, lowMoraleSpeedPenalty } = setting;
  const { owners, enemies, cargo, lowMorale } = pull;
  if (owners + enemies === 0) return 0;
  const advance = owners === enemies ? HomeOwnerAdvance : 0;
  const against = Math.max(enemies * HomeWokerActionPoint * (lowMorale ?? 1) - advance, 0);
  const power = against - owners * HomeWokerActionPoint || -HomeOwnerAdvance;
  const speed = power / (Math.abs(power) / MaxPullSpeedParameter + cargo);
  if (speed < 0) return speed * pull.ownerFactor;
  return speed * pull.enemyFactor * (lowMorale === null ? 1 : lowMoraleSpeedPenalty);
}

interface Moving {
  position: number;
  speed: number;
  lastUpdatedAt: number;
}

/** Where the load is at a time in epoch ms. */
export function ropePosition({ position, speed, lastUpdatedAt }: Moving, now: number): number {
  const moved = position + (speed * Math.max(0, now - lastUpdatedAt)) / 1000;
  return Math.min(Math.max(moved, 0), ROPE);
}

/** Seconds from a position to the end that this speed leads to; 0 when it leads nowhere. */
export function secondsToEnd(position: number, speed: number): number {
  if (speed === 0) return 0;
  return speed > 0 ? (ROPE - position) / speed : position / -speed;
}

/** What low morale leaves of the intruders' strength; a helper may take something off it. */
export const lowMoraleFactor = (aideBuff: number) => Math.min(1, 0.6 + aideBuff);
