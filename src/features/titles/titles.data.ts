import { table } from '../../app/data';

declare global {
  interface GameTables {
    Title: {
      id: number;
    };
  }
}

export default [table('Title', [])];
