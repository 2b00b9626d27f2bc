import './onNode';
import { stage } from '../../src/engine';
import { PlayerActivityManager } from '../../src/features/activities/PlayerActivityManager';
import { UIActivityRewardListItemData } from '../../src/features/activities/UIActivityRewardListItemData';
import { GDActivityWheelItemConfig } from '../../src/generated/records';
import { UIConfirm } from '../../src/ui/dialogs/UIConfirm';
import { UIHelpSpecial } from '../../src/ui/dialogs/UIHelpSpecial';
import { UIGalleryPage } from '../../src/ui/gallery/UIGalleryPage';
import { items, openItemScreen } from '../itemScreen';
import '../../src/generated/views';
import type { GameApplication } from '../../src/game/GameApplication';
import type { Panel } from '../../src/ui/Panel';

const ROUNDS = 40;

/** Milliseconds of script from opening a panel whose layout is loaded to its first frame; the median of many. */
export async function benchPanels(): Promise<Record<string, number>> {
  const { game } = await openItemScreen();
  const { guiManager } = game;

  const measure = async (open: () => Promise<Panel | null>) => {
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const start = performance.now();
      const panel = await open();
      stage.step(1 / 60);
      times.push(performance.now() - start);
      guiManager.closePanel(panel);
    }
    return times.sort((a, b) => a - b)[ROUNDS / 2];
  };

  UIGalleryPage.prefabUrl = 'prefabs/dev/UIGallery';
  return {
    'open a question, ms': await measure(() => guiManager.pushPanel(UIConfirm, { strContent: '?' })),
    'open a help page, ms': await measure(() => guiManager.pushPanel(UIHelpSpecial, '宠物图鉴')),
    // More than any panel of the game has.
    'open a page with every block there is, ms': await measure(() =>
      guiManager.pushPanel(UIGalleryPage, undefined, 'gallery'),
    ),
    'open the prizes of a draw, 50 of them, ms': await measure(await preparePrizes(game)),
  };
}

/** The largest preview of a festival. Gives what opens it. */
async function preparePrizes(game: GameApplication) {
  Object.assign(game, { playerActivityManager: new PlayerActivityManager(game) });
  const prize = Object.assign(new GDActivityWheelItemConfig(), { itemId: items.gem.id, itemCount: 5, limit: 3 });
  const qualitySet = [7, 6, 5, 4, 3];
  const map = new Map(qualitySet.map((quality) => [quality, Array(10).fill(new UIActivityRewardListItemData(prize))]));
  const gailvSet = ['2%', '8%', '20%', '30%', '40%'];
  return () => game.guiManager.pushPanel('UIActivityRewardListNew', { map, gailvSet, qualitySet });
}
