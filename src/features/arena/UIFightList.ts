import { ClientUtil } from '../../app/ClientUtil';
import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIItemTipsTemplate } from '../../items/icons/UIItemTipsTemplate';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { countdown } from '../../ui/helpers/countdown';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { protectionParts, showProtection } from './showProtection';
import { openTicketShop, showTickets } from './showTickets';

/** The opponents whom the server has picked. */
export class UIFightList extends Panel.with({
  moneyTicket: UIItemTipsTemplate,
  labTicketCount: Label,
  /** What a victory brings, whoever is beaten. */
  labGold: Label,
  /** The player's own protection. */
  ...protectionParts,

  /** The opponents. */
  UIItemsEx,

  red_btnlog: Node,
  /** Other opponents, for gold; grey until they can be had again. */
  btnUpdate: Button,
  btnUpdateUICostIdNum: UICostIdNumTemplate,
  btnUpdateGray: Button,
  labCD: Label,
}) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { battleManager, playerManager, pvpManager } = game;
    showTickets(game, this.scope, this, ClientUtil.formatNum);
    showProtection(game, this.scope, this, () => playerManager.protectEndAt);
    this.scope.bind(this.red_btnlog, 'active', () => pvpManager.robbedLogRedPoint);
    this.scope.bind(this.labGold, 'string', () =>
      StringUtil.stringFormat(UIText.UIFightList_worth, battleManager.getFightGold()),
    );
    this.showRefresh();
    this.scope.follow(
      () => this.targets.map(({ id }) => id),
      () => this.updateData(),
    );
  }

  override onHide() {
    const { gameDataManager, pvpManager } = this.game;
    gameDataManager.clickBtnFightLogFunc = null;
    pvpManager.updateRankFunc?.();
  }

  // ---- Opponents

  updateData() {
    if (this.game.rootModel.player!.battleTargets.size === 0) this.refresh();
    this.setData();
  }

  setData() {
    this.UIItemsEx.setDataNoDestoryItems(
      this.game,
      this.targets.map((target) => ({ target })),
    );
  }

  /** In their order, as far as they have arrived. */
  private get targets() {
    const { rootModel, tesselManager } = this.game;
    const { battleTargets } = rootModel.player!;
    return tesselManager.getEntities([...battleTargets.keys()].map((_, place) => battleTargets.get(place)));
  }

  /** One list at a time, also when the panel is closed and opened again. */
  private refresh() {
    const player = this.game.rootModel.player!;
    return send(() => player.requestRefreshPvpTargets());
  }

  private showRefresh() {
    const { game, scope } = this;
    const { playerManager, staticConfig, timerManager } = game;
    const { costForNewRivals } = staticConfig.SettingConfig;
    this.btnUpdateUICostIdNum.setData(game, EMValueItemId.Gold, costForNewRivals, true);
    const waits = () => !timerManager.hasCome(playerManager.nextCanRefreshBattleTargetAt);
    scope.bind(this.btnUpdateGray.node, 'active', waits);
    scope.bind(this.btnUpdate.node, 'active', () => !waits());
    countdown(game, scope, this.labCD, () => playerManager.nextCanRefreshBattleTargetAt, {
      format: (seconds) => `${TimeUtil.formatTime(seconds)} ${UIText.houKeUpdate}`,
    });
  }

  async onBtnChagngedClick() {
    const { rootModel, staticConfig } = this.game;
    const { costForNewRivals } = staticConfig.SettingConfig;
    if (rootModel.IsEnough(EMValueItemId.Gold, costForNewRivals, true)) await this.refresh();
  }

  // ---- Elsewhere

  onBtnLogClick() {
    const { gameDataManager, guiManager } = this.game;
    gameDataManager.clickBtnFightLogFunc?.();
    guiManager.pushPanel('UIEnemy');
  }

  onBtnAddMoneyTicketClick() {
    openTicketShop(this.game);
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('竞技'));
  }
}
