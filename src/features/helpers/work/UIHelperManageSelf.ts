import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, EditBox, Label, Node } from '../../../engine';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { ask } from '../../../ui/helpers/ask';
import { playOnce } from '../../../ui/helpers/playOnce';
import { read, send } from '../../../ui/helpers/send';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { askForPlayer } from '../../profile/lookAtPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { EMUIHelperItemSecoundType } from '../roster/EMUIHelperItemSecoundType';
import { isSure } from '../roster/isSure';
import { UIHelperFigureItem } from '../roster/UIHelperFigureItem';
import { UIHelperItemSecoundData } from '../roster/UIHelperItemSecoundData';

/** The player as somebody's helper: for whom he works and what he earns, or how he finds an employer. */
export class UIHelperManageSelf extends UIItemTemplate.with({
  box_playerData: Node,
  UIHelperFigureItem,
  btn_playerDara: Button,
  btn_reset: Button,
  UICostIdNumReset: UICostIdNumTemplate,

  // Without an employer
  box_noEmployer: Node,
  input: EditBox,
  btn_star: Button,

  // With one
  box_haveEmployer: Node,
  employerIcon: UIPlayerIcon,
  lab_employerName: Label,
  btn_lookEmployer: Button,
  /** Where the contract is sealed. */
  seal: Node,
  /** What he can claim, and what a day brings. */
  lab_getAwardNum: Label,
  lab_allGetAwardNum: Label,
}) {
  override dataChanged() {
    const { game, scope } = this;
    scope.follow(
      () => this.me,
      (me) => {
        this.box_playerData.active = !!me;
        if (me) this.UIHelperFigureItem.updateItem(game, { gdAcctAideWorker: me });
      },
    );
    this.UICostIdNumReset.setData(game, EMValueItemId.Diamond, this.resetCost, true);
    // There is nothing to begin again.
    scope.bind(this.btn_reset, 'interactable', () => (this.me?.level ?? 1) > 1);
    scope.follow(
      () => this.me?.playerIdMaster ?? '',
      (employer, before) => {
        this.box_haveEmployer.active = employer !== '';
        this.box_noEmployer.active = employer === '';
        this.employerIcon.setIcon(game, '');
        this.lab_employerName.string = '';
        this.showEmployer();
        if (employer && before === '') this.celebrate();
      },
    );
    // The answer may have been lost.
    scope.listen(game.rootModel, 'reconnect', () => this.showEmployer());
    scope.bind(this.lab_getAwardNum, 'string', () => String(this.me?.salaryToday ?? 0));
    scope.bind(this.lab_allGetAwardNum, 'string', () => String(this.me?.salaryDaily ?? 0));
  }

  private get me() {
    return this.game.helperManager.getMeHelperInfo();
  }

  private async showEmployer() {
    const { playerManager, rootModel, tesselManager } = this.game;
    const id = this.me?.playerIdMaster;
    const response = id ? await ask(async () => rootModel.player?.requestGetPlayerDetails(id)) : null;
    const userInfo = tesselManager.getEntity(tesselManager.getEntity(response?.info)?.userInfo);
    if (!userInfo || !this.isValid || id !== this.me?.playerIdMaster) return;
    this.employerIcon.setIcon(this.game, userInfo.avatar);
    this.lab_employerName.string = playerManager.getPlayerName(userInfo);
  }

  /** He has found an employer while he looks at this. */
  private celebrate() {
    this.game.soundManager.palySound('helper_hired');
    playOnce(this.seal, 'effect/helper_sealed');
  }

  // ---- To work for somebody

  async onBtnStarClick() {
    const { guiManager, guiTipsManager, rootModel } = this.game;
    const uid = Number.parseInt(this.input.string, 10);
    if (Number.isNaN(uid)) {
      guiTipsManager.showTips('Helper_shuRuYingDiHao');
      return;
    }
    if (uid === rootModel.player?.uid) {
      guiTipsManager.showTips('Helper_wuFaGongYongZiJi');
      return;
    }
    const isSomebody = await read(() => rootModel.player!.requestGetPlayerDetailsByUid(uid));
    if (isSomebody) guiManager.pushPanelFrom(this, 'UIHelperInviteEmployerData', uid);
  }

  /** Only from here can he end the employment: the profile asks for it as soon as it opens. */
  async onBtnLookEmployerClick() {
    const { guiManager, helperManager } = this.game;
    const employer = await askForPlayer(this.game, this.me?.playerIdMaster ?? '');
    if (!employer) return;
    helperManager.helperManagerOpenUIPlayerInfo = true;
    await guiManager.pushPanelFrom(this, 'UIPlayerInfo', employer);
    helperManager.helperManagerOpenUIPlayerInfo = false;
  }

  async onBtnGetAwardClick() {
    const { guiTipsManager, helperManager, soundManager } = this.game;
    const isPaid = await helperManager.getInfo()?.requestSalary();
    if (!isPaid) return;
    guiTipsManager.showTips('Helper_lingQuChengGong');
    soundManager.palySound('helper_wage');
  }

  // ---- As a helper

  private get resetCost() {
    return this.game.staticConfig.AideBaseConfig.aideResetCost;
  }

  async onBtnResetClick() {
    const { guiTipsManager, helperManager, rootModel } = this.game;
    if (!rootModel.IsEnough(EMValueItemId.Diamond, this.resetCost, true)) return;
    const content = StringUtil.stringFormat(UIText.Helper_chongZhiShuoMing, this.resetCost);
    const about = () => this.me?.level;
    if (!(await isSure(this.game, { title: 'UIHelperManageSelf_reset', content, about }))) return;
    const isReset = await send(async () => helperManager.getInfo()?.requestReset());
    if (isReset) guiTipsManager.showTips('Helper_chongZhiChengGong');
  }

  onBtnPlayerDaraClick() {
    const { game, me } = this;
    const { LookDetail } = EMUIHelperItemSecoundType;
    if (me) game.guiManager.pushPanelFrom(this, 'UIHelperItemSecound', new UIHelperItemSecoundData(me, LookDetail));
  }
}
