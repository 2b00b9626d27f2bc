import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Skeleton, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { showPicture } from '../../items/icons/showPicture';
import { getItemRow } from '../../items/itemRows';
import { countdown } from '../../ui/helpers/countdown';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** Milliseconds until the panel closes by itself. */
const SHOWN = 10_000;

interface Won {
  target: readonly Pick<GDAward, 'templateId'>[];
  /** Light and sparks in place of a still light. */
  showEffect: boolean;
}

/** Presents the titles that the player has won, one after the other: each has the panel for itself. */
export class UIShowGetTitle extends Panel.with({
  objLightTex: [Node],
  objEffect: Skeleton,
  titleQuality: Sprite,
  labTitleName: Label,
  labTime: Label,
}) {
  override depth = IPanelDepth.PanelThree;
  private showData!: Won;

  override onShow(game: GameApplication, showData: Won) {
    this.showData = showData;
    const row = getItemRow(game, showData.target[0].templateId);
    showPicture(game, this.titleQuality, `title_quality_${row.quality}_big`);
    this.labTitleName.string = row.name;
    game.soundManager.palySound('title_won');
    for (const light of this.objLightTex) light.active = !showData.showEffect;
    this.objEffect.node.active = showData.showEffect;
    if (showData.showEffect) this.playEffect();

    const end = game.timerManager.timestamps.frame + SHOWN;
    countdown(game, this.scope, this.labTime, () => end, {
      format: (seconds) => StringUtil.stringFormat(UIText.nSecondsHouCLosedUI, seconds),
      onEnd: () => this.onBtnClosedClick(),
    });
  }

  override onBtnClosedClick() {
    const { game, showData } = this;
    const others = showData.target.slice(1);
    super.onBtnClosedClick();
    if (others.length > 0) game.guiManager.pushPanel(UIShowGetTitle, { ...showData, target: others });
  }

  private async playEffect() {
    await this.objEffect.play('come');
    if (this.isValid) this.objEffect.play('stand', true);
  }
}
