import { levelText } from '../../../app/amounts';
import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GDAcctAideWorker } from '../../../generated/records';
import { send } from '../../../ui/helpers/send';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { EMUIHelperItemSecoundType } from '../roster/EMUIHelperItemSecoundType';
import { UIHelperItemSecoundData } from '../roster/UIHelperItemSecoundData';

/** A place at a post: closed until its area is explored, free, or taken. */
export class UIHelperDeployItemPlayerItem extends UIItemTemplate.with({
  obj_lock: Button,
  /** The area that opens it. */
  lab_area: Label,
  obj_nolock: Node,
  obj_add: Button,
  obj_haveItem: Button,
  player_icon: UIPlayerIcon,
  lab_playername: Label,
  lab_helperlevel: Label,
}) {
  declare data: {
    data: Row<'AideDeployment'>;
    index: number;
    /** The area that opens it. */
    value: number;
  };
  /** Longer names are cut. */
  player_name_limit = 6;

  override dataChanged() {
    const { game, scope } = this;
    const { helperManager, playerManager } = game;
    this.lab_area.string = this.area.name;
    scope.follow(
      () => helperManager.isOpenDeployGrid(this.data.value),
      (isOpen) => {
        this.obj_nolock.active = isOpen;
        this.obj_lock.node.active = !isOpen;
      },
    );
    scope.follow(
      () => this.post !== null,
      (isTaken) => {
        this.obj_add.node.active = !isTaken;
        this.obj_haveItem.node.active = isTaken;
      },
    );
    scope.bind(this.lab_playername, 'string', () =>
      playerManager.getPlayerName(this.player?.accNickName ?? '', this.player_name_limit),
    );
    scope.bind(this.lab_helperlevel, 'string', () => levelText(this.player?.level ?? 1));
    scope.follow(
      () => this.player?.accAvatarUrl || 'helperNPCIcon',
      (avatar) => this.player_icon.setIcon(game, avatar),
    );
  }

  private get area() {
    return this.game.staticConfig.getAideExploreConfigById(this.data.value)!;
  }

  private get post() {
    return this.game.helperManager.getDeployData(this.data.data.id, this.data.index);
  }

  /** Who stands there. */
  private get player(): GDAcctAideWorker | null {
    return this.game.helperManager.getHelperInfoById(this.post?.deployWorker ?? '');
  }

  onBtnLock() {
    const name = this.area.name;
    this.game.guiManager.showTips(StringUtil.stringFormat(UIText.Helper_wanQuanDiaoChaJieSuo, name));
  }

  onBtnAdd() {
    this.choose('Helper_buShuShangZhenChengGong');
  }

  onBtnItem() {
    const { player, post } = this;
    if (!player) return;
    const look = new UIHelperItemSecoundData(player, EMUIHelperItemSecoundType.ToBuSHu);
    look.bushudata = post;
    look.callback_bushu_chehui = () => this.toCheHui();
    look.callback_bushu_tihuan = () => this.toTiHuan();
    this.game.helperManager.seledctBuShuId.value = this.data.data.id;
    this.game.guiManager.pushPanelFrom(this, 'UIHelperItemSecound', look);
  }

  async toCheHui() {
    const { player } = this;
    const { data, index } = this.data;
    const { guiTipsManager, helperManager } = this.game;
    const response =
      player && (await send(() => helperManager.getInfo()!.requestDeployDown(player.id, data.id, index)));
    if (response) guiTipsManager.showTips('Helper_buShuCheHuiChengGong');
  }

  toTiHuan() {
    this.choose('Helper_buShuTiHuanChengGong');
  }

  /** Lets the player pick who shall stand here from now on. */
  private choose(success: 'Helper_buShuShangZhenChengGong' | 'Helper_buShuTiHuanChengGong') {
    const { data, index } = this.data;
    const { guiManager, guiTipsManager, helperManager, soundManager } = this.game;
    if (helperManager.getFreeHelpers().length === 0) {
      guiTipsManager.showTips('Helper_wuBuShuZhuShou');
      return;
    }
    helperManager.seledctBuShuId.value = data.id;
    guiManager.pushPanelFrom(this, 'UIHelperDeploySecound', {
      bushuId: data.id,
      callback: async ({ id }) => {
        const response = await send(() => helperManager.getInfo()!.requestDeployUp(id, data.id, index));
        if (!response) return;
        soundManager.palySound('helper_posted');
        guiTipsManager.showTips(success);
      },
    });
  }
}
