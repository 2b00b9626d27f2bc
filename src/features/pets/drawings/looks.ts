import { type Drawing, emoji } from '../../../../tools/art';
import { ALL_KINDS, type PetKind } from '../kinds';

type Options = Parameters<typeof emoji>[1];

/** What each pet is drawn from; they look to the left. */
const LOOKS: Record<string, [emoji: string, options?: Options]> = {
  chick: ['baby-chick'],
  hedgehog: ['hedgehog'],
  rabbit: ['rabbit'],
  otter: ['otter'],
  deer: ['deer'],
  mammoth: ['mammoth'],
  peacock: ['peacock'],
  snail: ['snail', { hue: 180 }],
  lizard: ['lizard', { hue: 220 }],
  penguin: ['penguin'],
  dragon: ['dragon'],
  ram: ['ram'],
  whale: ['spouting-whale'],
  phoenix: ['phoenix-bird'],
  ghost: ['ghost'],
  pumpkin: ['jack-o-lantern'],
  owl: ['owl'],
  bat: ['bat'],
  cat: ['black-cat'],
  void: ['alien-monster'],
  ogre: ['ogre'],
  doll: ['nesting-dolls'],
  teddy: ['teddy-bear'],
  snowman: ['snowman-without-snow'],
  robot: ['robot'],
  genie: ['person-genie'],
  mage: ['person-mage'],
  fairy: ['person-fairy'],
  ladybird: ['lady-beetle'],
  honeybee: ['honeybee'],
  mystery: ['hatching-chick', { hue: 220 }],
};

/** Better ones are a little larger. */
const sizeOf = ({ quality }: PetKind) => 104 + 5 * quality;

export const petPictures: Record<string, Drawing> = Object.fromEntries(
  ALL_KINDS.map((kind) => {
    const [name, options] = LOOKS[kind.look];
    return [`pet_${kind.look}`, emoji(name, { ...options, size: sizeOf(kind), scale: 1.8 })];
  }),
);
