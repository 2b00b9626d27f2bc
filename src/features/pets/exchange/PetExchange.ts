import type { Row } from '../../../app/data';

export enum PetDebrisType {
  /** Debris for a pet. */
  debris,
  /** Free eggs for a pet ticket. */
  freeEggExchangeTicket,
}

export type PetExchange =
  | { type: PetDebrisType.debris; debrisData: Row<'PetDebris'> }
  | {
      type: PetDebrisType.freeEggExchangeTicket;
      freeEggExchangeData: { needId: number; needCount: number; targetPropsId: number };
    };
