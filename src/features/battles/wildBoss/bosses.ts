import type { MONSTER_LOOKS } from '../monsterLooks';

/** A wild boss: one of the monsters in build and clothes, with a head of its own. */
export interface Boss {
  name: readonly [chinese: string, english: string];
  /** Emoji of the face, and of what it wears on its head. */
  face: string;
  hat?: string;
  look: keyof typeof MONSTER_LOOKS;
  /** The player's level from which on he can challenge it. */
  level: number;
}

/** In the order in which they are fought. */
export const BOSSES: readonly Boss[] = [
  { name: ['大盗灰尾', 'Greytail the Thief'], face: 'raccoon', hat: 'top-hat', look: 'wolf', level: 5 },
  { name: ['饕餮胖胖', 'Gulp the Glutton'], face: 'pig-face', look: 'boar', level: 6 },
  { name: ['赤狐军师', 'Vixen the Trickster'], face: 'fox', hat: 'graduation-cap', look: 'monkey', level: 8 },
  { name: ['蛮牛力王', 'Ironhorn'], face: 'cow-face', look: 'bear', level: 10 },
  { name: ['夜猫船长', 'Captain Nightpaw'], face: 'cat-face', hat: 'top-hat', look: 'goblin', level: 12 },
  { name: ['月兔剑豪', 'Moonhare'], face: 'rabbit-face', look: 'skull', level: 14 },
  { name: ['竹林宗师', 'Bamboo Master'], face: 'panda', look: 'frog', level: 17 },
  { name: ['古堡幽魂', 'Castle Phantom'], face: 'ghost', hat: 'crown', look: 'pumpkin', level: 20 },
  { name: ['沉睡巨灵', 'Slumbering Giant'], face: 'koala', look: 'robot', level: 23 },
  { name: ['疯狂小丑', 'Mad Jester'], face: 'clown-face', look: 'ogre', level: 26 },
  { name: ['冰原霸主', 'Lord of the Ice'], face: 'polar-bear', hat: 'crown', look: 'tiger', level: 30 },
  { name: ['鼠群女皇', 'Empress of Mice'], face: 'mouse-face', hat: 'crown', look: 'ogre', level: 34 },
  { name: ['忠魂将军', 'General Trueheart'], face: 'dog-face', hat: 'military-helmet', look: 'bear', level: 38 },
  { name: ['黄金狮王', 'Golden Lion King'], face: 'lion', hat: 'crown', look: 'monkey', level: 42 },
  { name: ['星外来客', 'The Stargazer'], face: 'alien', look: 'robot', level: 47 },
  { name: ['满月祭司', 'Full Moon Priest'], face: 'full-moon-face', look: 'tiger', level: 52 },
  { name: ['虚空入侵者', 'Void Invader'], face: 'alien-monster', look: 'pumpkin', level: 58 },
  { name: ['暗月魔君', 'Dark Moon Tyrant'], face: 'new-moon-face', hat: 'crown', look: 'goblin', level: 64 },
  { name: ['烈日天尊', 'The Blazing Sun'], face: 'sun-with-face', look: 'dragon', level: 72 },
  { name: ['万龙之祖', 'Father of Dragons'], face: 'dragon-face', hat: 'crown', look: 'dragon', level: 80 },
];

/** Its picture; with "_head" that of its figure's head. */
export const bossPicture = (id: number) => `boss_${id}`;
