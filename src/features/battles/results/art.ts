/*
 * Draws the pictures for both results and joins the two moving emblems to them: the `result_`
 * pictures are parts of the emblems, the `hint_` ones stand beside the advice, and the skeletons'
 * names are those the layout asks for.
 */
import { art, compose, emoji, place } from '../../../../tools/art';
import { defeat, victory } from './emblems';

export default art(
  {
    result_swords: emoji('crossed-swords', { size: 250 }),
    result_trophy: emoji('trophy', { size: 190 }),
    result_shield: compose(170, 180, [
      place(emoji('shield', { size: 170, saturation: 0.25 }), { x: 85, y: 90 }),
      place(emoji('adhesive-bandage', { size: 92 }), { x: 92, y: 84, angle: 8 }),
    ]),
    result_swordsBroken: emoji('crossed-swords', { size: 230, saturation: 0.2 }),
    hint_equip: emoji('shield', { size: 80 }),
    hint_mount: emoji('horse-face', { size: 80 }),
  },
  { skeletons: { 'spine/result_win': victory, 'spine/result_lose': defeat } },
);
