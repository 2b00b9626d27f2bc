/*
 * Fills the panel that explains the casket: one list with the three sizes, one with the qualities,
 * and a line about the guarantee. Everything is read once in onShow from CrystalBaseConfig and
 * turned into CrystalChance entries, whose type UIWingGetCrystalRanItem.ts declares. Nothing here
 * follows later changes.
 */
import { MathUtil } from '../../../../app/MathUtil';
import { StringDefine } from '../../../../app/StringDefine';
import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { showQuality } from '../../../../items/itemQuality';
import { IPanelDepth } from '../../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';
import { CrystalType } from '../CrystalType';
import { QUALITIES } from '../growth';
import type { CrystalChance } from './UIWingGetCrystalRanItem';

/** Tells which crystals the casket has, and how often they come as far as the operator says it. */
export class UIWingGetCrystalRan extends Panel.with({ types: UIItemsEx, qualities: UIItemsEx, labCertain: Label }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication) {
    const { staticConfig, wingCrystalManager } = game;
    const base = staticConfig.CrystalBaseConfig;
    // A chance that the config leaves out becomes an empty text, while a real 0 still shows as 0%.
    // With 0.3 the row says 30%.
    const percent = (chance?: number) => (chance === undefined ? '' : `${MathUtil.withoutNoise(100 * chance)}%`);
    // Chances are matched by position, so this order must stay that of crystalShopTypeShow.
    const sizes = [CrystalType.small, CrystalType.zhong, CrystalType.big];
    this.types.setData(
      game,
      sizes.map(
        (type, index): CrystalChance => ({
          picture: `crystal_size_${type}`,
          name: wingCrystalManager.getCrystalTypeText(type),
          chance: percent(base.crystalShopTypeShow?.[index]),
        }),
      ),
    );
    // Position pairs these too: the first entry of crystalShopQualityShow belongs to the first of
    // QUALITIES. The slice drops the first and last character of the quality's text.
    this.qualities.setData(
      game,
      QUALITIES.map(
        (quality, index): CrystalChance => ({
          picture: StringDefine.Quality_ResName + quality,
          name: showQuality(quality, '').qualityText.slice(1, -1),
          chance: percent(base.crystalShopQualityShow?.[index]),
        }),
      ),
    );
    this.labCertain.string = StringUtil.stringFormat(
      UIText.UIWingGetCrystalRan_certain,
      base.crystalShopGuaranteeNumber,
    );
  }
}
