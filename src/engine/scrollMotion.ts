/** The positions between which something may rest. */
export interface Span {
  low: number;
  high: number;
}

/** Units, and units per second. */
export interface Motion {
  position: number;
  velocity: number;
}

/** How fast a free movement loses its speed, and a pulled end comes back; per second. */
const FRICTION = 2.2;
const SPRING = 13;
/** Units per second below which a movement has ended. */
const SLOWEST = 15;

export function inside({ low, high }: Span, position: number) {
  return Math.min(Math.max(position, low), high);
}

/** Where a thing is after some seconds without a finger on it: it glides, and what was pulled too far comes back. */
export function glide({ position, velocity }: Motion, span: Span, elastic: boolean, seconds: number): Motion {
  const edge = inside(span, position);
  if (edge !== position && elastic) return springBack(position - edge, velocity, edge, seconds);
  if (Math.abs(velocity) < SLOWEST) return { position: edge, velocity: 0 };
  const kept = Math.exp(-FRICTION * seconds);
  const next = position + (velocity * (1 - kept)) / FRICTION;
  if (!elastic && next !== inside(span, next)) return { position: inside(span, next), velocity: 0 };
  return { position: next, velocity: velocity * kept };
}

/** A spring without swinging, exact for frames of any length. */
function springBack(pulled: number, velocity: number, edge: number, seconds: number): Motion {
  const kept = Math.exp(-SPRING * seconds);
  const speed = velocity + SPRING * pulled;
  const rest = (pulled + speed * seconds) * kept;
  const next = (velocity - SPRING * speed * seconds) * kept;
  if (Math.abs(rest) < 0.5 && Math.abs(next) < SLOWEST) return { position: edge, velocity: 0 };
  return { position: edge + rest, velocity: next };
}
