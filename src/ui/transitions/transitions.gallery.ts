import type { Samples } from '../gallery/samples';

export default {
  'curtain, 2 s': (game) => game.guiManager.showSceneChangeAction(game.delay(3000), '正在前往战场'),
  'fade, 1 s': async ({ panelTransitionManager, delay }) => {
    await panelTransitionManager.showTransition();
    await delay(1000);
    panelTransitionManager.hideTransition();
  },
  showTips: (game) => game.guiTipsManager.showTips('buySucc'),
} satisfies Samples;
