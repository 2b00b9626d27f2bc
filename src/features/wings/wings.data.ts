import { table } from '../../app/data';

declare global {
  interface GameTables {
    /** Wings, by their items. */
    Wings: {
      id: number;
      /** Name of its skeleton; empty for wings that are a picture. */
      animation: string;
    };
    /** What raising the wing costs, by the level that it has. */
    WingsLevelUp: {
      id: number;
      /** Item ids, and how many of each. */
      costType: number[];
      costCount: number[];
    };
  }
}

export default [table('Wings', []), table('WingsLevelUp', [])];
