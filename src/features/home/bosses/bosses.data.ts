import { texts } from '../../../app/data';

export default [
  texts({
    UIHomeMap_title: ['首领巢穴', 'Bosses'],
    UIHomeMap_beaten: ['已击败 {0}/{1}', '{0}/{1} defeated'],
    UIHomeMap_allBeaten: ['巢穴已空，领地太平', 'The lair is empty'],
  }),
];
