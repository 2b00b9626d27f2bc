import { table } from '../../app/data';

declare global {
  interface GameTables {
    /** What workers collect around the home. */
    HomeResource: {
      id: number;
      name: string;
      level: number;
    };
  }
}

export default [table('HomeResource', [])];
