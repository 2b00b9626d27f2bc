import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { stageText } from '../showWing';
import { stageRows } from './stageRows';

/** Tells what the next stage brings, and how far it is. */
export class UIWingStageAddInfo extends Panel.with({
  labLevel: Label,
  labLevel2: Label,
  mainPros: UIItemsEx,
  defaulPros: UIItemsEx,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { playerManager, wingDataManager } = game;
    const { base, own } = stageRows(game);
    const missing = (wingDataManager.stageRow?.level ?? 0) - playerManager.wingStageLevel;
    this.labLevel.string = stageText(game);
    this.labLevel2.node.active = !wingDataManager.isMaxStage;
    this.labLevel2.string =
      missing > 0 ? StringUtil.stringFormat(UIText.UIWingLevelUp_level2, missing) : UIText.UIWingLevelUp_level1;
    this.mainPros.setData(game, own);
    this.defaulPros.setData(game, base);
  }
}
