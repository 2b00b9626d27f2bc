import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { EMFishSlot } from '../../../generated/records';
import { playOnce } from '../../../ui/helpers/playOnce';
import { Panel } from '../../../ui/Panel';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { UITabEx } from '../../../ui/widgets/UITabEx';
import { pieceParts, showPiece } from './showPiece';
import { UIFishEquipBreakUp } from './UIFishEquipBreakUp';
import { UIFishEquipLvUp } from './UIFishEquipLvUp';
import { UIFishEquipRebirth } from './UIFishEquipRebirth';

/** The pages of the workbench, by their names in the layout. */
export enum FishEquipTrainTab {
  lvUp = 'lvUpView',
  break = 'breakView',
  rebirth = 'rebirthView',
}

interface TrainData {
  type: EMFishSlot;
  tab?: FishEquipTrainTab;
}

/** The workbench: levels, a better quality, and other attributes for a piece of tackle. */
export class UIFishEquipTrain extends Panel.with({
  ...pieceParts,
  labLv: Label,
  btnLvUp: UITabEx,
  btnBreak: UITabEx,
  btnRebirth: UITabEx,
  redPoint: Node,
  content: ContentSwitch,
  lvUpView: UIFishEquipLvUp,
  breakView: UIFishEquipBreakUp,
  rebirthView: UIFishEquipRebirth,
}) {
  override closesOutside = true;
  override goesOn = true;
  private data!: TrainData;

  override onShow(game: GameApplication, data: TrainData) {
    this.data = data;
    const { fishManager } = game;
    const equip = fishManager.getEquipData(data.type);
    if (!equip) return;
    showPiece(game, this.scope, this, equip);
    this.scope.bind(this.labLv, 'string', () =>
      StringUtil.stringFormat(UIText.UIFishEquipTrain_lv_show, equip.quality, equip.level),
    );
    this.scope.watch(
      () => [equip.quality, equip.level],
      () => this.celebrate(equip.level === 1),
    );
    this.scope.bind(this.redPoint, 'active', () => fishManager.equipCanBreak(data.type));
    this.showTabs(data.tab);
  }

  private showTabs(first = FishEquipTrainTab.lvUp) {
    const tabs = {
      [FishEquipTrainTab.lvUp]: this.btnLvUp,
      [FishEquipTrainTab.break]: this.btnBreak,
      [FishEquipTrainTab.rebirth]: this.btnRebirth,
    };
    for (const name of Object.values(FishEquipTrainTab)) tabs[name].addButtonEvent(() => this.showTab(name), null);
    this.lvUpView.onGoBreak = () => this.btnBreak.OnclickWithoutMusic();
    tabs[first].OnclickWithoutMusic();
  }

  private showTab(tab: FishEquipTrainTab) {
    const { type } = this.data;
    // Whoever comes back to a roll needn't see it appear again.
    if (tab !== FishEquipTrainTab.rebirth) this.game.fishManager.savaRecoinPropertiesAction(type);
    this.content.setName(tab);
    this[tab].updateItem(this.game, type);
  }

  private celebrate(isBetter: boolean) {
    this.game.soundManager.palySound(isBetter ? 'tackle_better' : 'tackle_level');
    playOnce(this.imgQuality.node, 'effect/tackle_sparks', { bundle: '', scale: isBetter ? 1.6 : 1 });
  }
}
