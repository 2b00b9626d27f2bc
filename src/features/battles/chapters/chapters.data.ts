import { table } from '../../../app/data';

declare global {
  interface GameTables {
    Chapter: {
      id: number;
      /** Its stages (rows of MonsterGroup), in the order in which they are fought. */
      contain: number[];
    };
  }
}

export default [table('Chapter', [])];
