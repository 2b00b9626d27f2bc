import { table } from '../../app/data';

/** Pets that fight in the reports of the local server. */
export enum BattlePet {
  Dragon = 90100001,
  Owl = 90100002,
}

export default [
  table('Pet', { posY: 300 }, [
    {
      id: BattlePet.Dragon,
      name: ['小青龙', 'Little Dragon'],
      quality: 4,
      icon: 'pet_dragon',
      db: 'pet_dragon',
      battleName: 'petbullet_fire',
    },
    {
      id: BattlePet.Owl,
      name: ['夜枭', 'Night Owl'],
      quality: 3,
      icon: 'pet_owl',
      db: 'pet_owl',
      battleName: 'petbullet_star',
    },
  ]),
];
