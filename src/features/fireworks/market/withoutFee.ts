import type { StaticConfig } from '../../../net/StaticConfig';

/** What is left of so many coins when the market has kept back its fee: whole ones. */
export function withoutFee({ FireworksBaseConfig: { submitFee } }: StaticConfig, coins: number) {
  return Math.floor((coins * (100 - submitFee)) / 100);
}
