import { levelText } from '../../../app/amounts';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GDChatMessage } from '../../../generated/records';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { hasHelped } from './boxHelp';

/** A member's call for workers who help him carry something home. */
export class UIUnionItemHelpHome extends UIItemTemplate.with({
  lab_playername: Label,
  uiPlayerIcon: UIPlayerIcon,
  UIPlayerIconEx,
  // Around his picture: the player's own call, or another's.
  objPlayerIconMe: Node,
  objPlayerIconOther: Node,

  lab_resNameAndLevel: Label,
  labHelperDesc: Label,
  /** Who has helped, and how many more can. */
  UIItemsEx,
  btn_help: Button,
  btn_help_gray: Button,
  btn_lab: [Label],
}) {
  declare data: GDChatMessage;

  override dataChanged() {
    const { data, game, scope } = this;
    const { homeManager, rootModel, staticConfig } = game;
    showPlayer(this, () => data.senderUserInfo, {
      name: this.lab_playername,
      icon: this.uiPlayerIcon,
      button: this.UIPlayerIconEx,
    });
    const isMine = data.senderId === rootModel.player?.id;
    this.objPlayerIconMe.active = isMine;
    this.objPlayerIconOther.active = !isMine;
    const { helpers, needCount, resourceTemplateId } = this.call;
    const row = staticConfig.getHomeResourceConfigById(resourceTemplateId);
    this.lab_resNameAndLevel.string = row ? levelText(row.level) + UIText.unitGap + row.name : '';

    scope.bind(this.labHelperDesc, 'string', () => `${UIText.UIGuildChat_helpers}${helpers.size}/${needCount}`);
    scope.follow(
      () => [...helpers.values()],
      (known) => {
        const free = Array(Math.max(0, needCount - known.length)).fill(null);
        this.UIItemsEx.setDataNoDestoryItems(game, [...known, ...free]);
      },
    );
    scope.bind(this.btn_help.node, 'active', () => this.canHelp());
    scope.bind(this.btn_help_gray.node, 'active', () => !this.canHelp());
    for (const label of this.btn_lab) {
      scope.bind(label, 'string', () => {
        if (hasHelped(game, this.call)) return UIText.UIGuildChat_helping;
        return homeManager.isHelpHomeIng() ? UIText.UIGuildChat_helpsElsewhere : UIText.UIGuildChat_sendWorker;
      });
    }
  }

  private get call() {
    return this.data.homeCollectHelpRequestInfo!;
  }

  private canHelp() {
    const { call, data, game } = this;
    const { homeManager } = game;
    const me = game.rootModel.player?.id;
    const isOpen = call.helpers.size < call.needCount && !hasHelped(game, call);
    const isForeign = data.senderId !== me && call.resourceOwnerId !== me;
    return isOpen && isForeign && homeManager.homeWorkerFreeCount > 0 && !homeManager.isHelpHomeIng();
  }

  /** The first one who pulls nowhere. */
  private getFreeHomeWorkerId() {
    const { homeManager, tesselManager } = this.game;
    const busy = new Set(homeManager.groups.flatMap(({ workers }) => [...workers.values()]));
    const free = [...(homeManager.getPlayerHome()?.workers.values() ?? [])].find((worker) => !busy.has(worker));
    return tesselManager.getEntity(free)?.id;
  }

  async onBtnZhuliClick() {
    const { call, data, game } = this;
    const worker = this.getFreeHomeWorkerId();
    if (!worker) return;
    const home = game.homeManager.getPlayerHome()!;
    const { resourceId, resourceOwnerId } = call;
    await home.requestHelpHomeCollect(resourceOwnerId, resourceId, data.senderId, worker);
    game.guiTipsManager.showTips('UIGuildChat_workerSent');
  }
}
