import type { GameApplication } from '../../../game/GameApplication';
import type { Samples } from '../../../ui/gallery/samples';

/** The guide would lie over it. */
async function open(game: GameApplication) {
  game.petManager.knowsBoard.value = true;
  return game.guiManager.pushPanel('UIPetMain');
}

export default {
  'pets’ board': open,
  'pets’ board, helpers unfolded': async (game) => (await open(game))?.onBtnHelpFold(),
  'mystery pet': ({ guiManager }) =>
    guiManager.pushPanel('UIPetMysteryUseConfirm', { func: () => {}, mysterySlot: 5, targetSlot: 3 }),
} satisfies Samples;
