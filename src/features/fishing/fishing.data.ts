import { table } from '../../app/data';

declare global {
  interface GameTables {
    /** The levels of the aquarium. */
    FishBox: {
      id: number;
      /** What each order for the next level costs, in order. */
      orderSilverCost: number[];
    };
    FishAtlas: {
      id: number;
    };
  }
}

export default [table('FishBox', []), table('FishAtlas', [])];
