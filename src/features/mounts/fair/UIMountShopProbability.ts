import { MathUtil } from '../../../app/MathUtil';
import type { GameApplication } from '../../../game/GameApplication';
import { showQuality } from '../../../items/itemQuality';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** The settings list the chances of these qualities. */
const QUALITIES = [7, 5, 4, 3, 2];

/** How often each quality is found. */
export class UIMountShopProbability extends Panel.with({ glodUIItemsEx: UIItemsEx, diamondsUIItemsEx: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication) {
    const { mountRefreshWeightShowGold, mountRefreshWeightShowDiamond } = game.staticConfig.SettingConfig;
    // 0.07 × 100 is 7.000000000000001.
    const percent = (chance: number) => MathUtil.withoutNoise(chance * 100);
    this.glodUIItemsEx.setData(game, rows(mountRefreshWeightShowGold, percent));
    this.diamondsUIItemsEx.setData(
      game,
      rows(mountRefreshWeightShowDiamond, (chance) => Math.floor(percent(chance))),
    );
  }
}

const rows = (chances: readonly number[], percent: (chance: number) => number) =>
  chances.slice(0, QUALITIES.length).map((chance, index) => ({
    quality: `box_quality_0${QUALITIES[index]}`,
    name: showQuality(QUALITIES[index], '').qualityText.slice(1, -1),
    value: `${percent(chance)}%`,
  }));
