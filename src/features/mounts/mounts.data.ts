import { table } from '../../app/data';

declare global {
  interface GameTables {
    /** The mounts; a mount's row has the id of its item. */
    Mounts: {
      id: number;
      /** First part of the names of its pictures. */
      skeleton: string;
    };
  }
}

export default [table('Mounts', [])];
