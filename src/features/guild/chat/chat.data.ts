import { table } from '../../../app/data';
import { FACES, FRAMES } from './faces';

declare global {
  interface GameTables {
    /** The moving faces that players send each other. */
    Expression: {
      id: number;
      /** Its pictures are "<icon>_01", "<icon>_02" and so on. */
      icon: string;
      imageCount: number;
    };
  }
}

export default [
  table(
    'Expression',
    FACES.map((face, index) => ({ id: index + 1, icon: `face_${face}`, imageCount: FRAMES })),
  ),
];
