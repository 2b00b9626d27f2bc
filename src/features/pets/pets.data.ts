import { table } from '../../app/data';

declare global {
  interface GameTables {
    Pet: {
      id: number;
      name: string;
      quality: number;
      /** Picture in the pets' bundle. */
      icon: string;
      /** Its skeleton, "effect/<db>" in the pets' bundle. */
      db: string;
      /** What it shoots in battles, "effect/<battleName>"; empty: it fights hand to hand. */
      battleName: string;
      /** Twice the height of its figure in battles. */
      posY: number;
    };
  }
}

export default [table('Pet', [])];
