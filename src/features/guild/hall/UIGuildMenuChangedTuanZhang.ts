import { UIText } from '../../../app/UIText';
import { Button, Label } from '../../../engine';
import { countdown } from '../../../ui/helpers/countdown';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** Lets a member take the lead from a leader who is never there; a new leader has a day first. */
export class UIGuildMenuChangedTuanZhang extends UIItemTemplate.with({
  obj_canChagedTuanZhang: Button,
  btnChangedTuanZhang_CD: Button,
  btnChangedTuanZhang_CD_Lable: Label,
}) {
  declare data: { closed: () => void };

  override dataChanged() {
    const { game, scope } = this;
    const possibleAt = () => {
      const { changeLeaderAt = 0, createdAt = 0 } = game.guildManager.getMyGuildInfo() ?? {};
      return (changeLeaderAt || createdAt) + game.staticConfig.SettingConfig.guildLeaderChangeTime * 1000;
    };
    countdown(game, scope, this.btnChangedTuanZhang_CD_Lable, possibleAt);
    scope.bind(this.obj_canChagedTuanZhang.node, 'active', () => game.timerManager.hasCome(possibleAt()));
    scope.bind(this.btnChangedTuanZhang_CD.node, 'active', () => !game.timerManager.hasCome(possibleAt()));
  }

  async onBtnClick() {
    const { data, game } = this;
    const { guildManager, guiManager, guiTipsManager } = game;
    const question = { strContent: UIText.guild_takeOverAsk, showTwoBtns: true, showBtnClsoed: true };
    if (!(await guiManager.showConfirm(question))) return;
    await guildManager.getMyGuildPlayer()!.requestChangeGuildLeader();
    guiTipsManager.showTips('guild_takeOverSucc');
    if (this.isValid) data.closed();
  }
}
