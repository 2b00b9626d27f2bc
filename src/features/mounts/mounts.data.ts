import { table } from '../../app/data';

declare global {
  interface GameTables {
    /** The mounts; a mount's row has the id of its item. */
    Mounts: {
      id: number;
    };
  }
}

export default [table('Mounts', [])];
