const FACTORS = [5, 3, 2];

/** How many times the coins of a target he gets who was the first to reach it, the second, the third; else 1. */
export const coinFactor = (rank: number) => FACTORS[rank - 1] ?? 1;
