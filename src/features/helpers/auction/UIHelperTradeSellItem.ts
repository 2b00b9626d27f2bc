import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import { send } from '../../../ui/helpers/send';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { EMUIHelperTradeSellItemStateType as State } from '../helperStates';
import { EMUIHelperItemListType } from '../roster/EMUIHelperItemListType';
import { EMUIHelperItemSecoundType } from '../roster/EMUIHelperItemSecoundType';
import { isSure } from '../roster/isSure';
import { UIHelperItemSecoundData } from '../roster/UIHelperItemSecoundData';

/** A stall of the player's: somebody is on sale there or has found no buyer, there is money to fetch, or it is free. */
export class UIHelperTradeSellItem extends UIItemTemplate.with({
  // The helper
  obj_playerInfo: Node,
  player_icon: UIPlayerIcon,
  lab_playername: Label,
  lab_helperlevel: Label,
  lab_desc1: Label,
  lab_desc2: Label,

  // One of these beside him, or in his place
  obj_sell: Node,
  lab_price: Label,
  lab_cd: Label,
  obj_sellCDEnd: Node,
  obj_sellSucc: Node,
  lab_priceSucc: Label,
  obj_addPanel: Node,
}) {
  /** The stall's number. */
  declare data: number;
  override copied = ['player_name_limit'];
  /** Longer names are cut. */
  player_name_limit = 0;

  private get entry() {
    return this.game.helperManager.getSellDataBySellIndex(this.data);
  }

  private get helper() {
    return this.game.helperManager.getHelperInfoById(this.entry?.data?.id ?? '');
  }

  override dataChanged() {
    const { game, scope } = this;
    const { helperManager, timerManager } = game;
    const state = () => helperManager.getSellHelperInfoState(this.entry);
    scope.bind(this.obj_sell, 'active', () => state() === State.Sell);
    scope.bind(this.obj_sellCDEnd, 'active', () => state() === State.SellEndCd);
    scope.bind(this.obj_sellSucc, 'active', () => state() === State.SellSucc);
    scope.bind(this.obj_addPanel, 'active', () => state() === State.Null);

    scope.bind(this.lab_price, 'string', () => String(this.helper?.auctionPrice ?? 0));
    scope.bind(this.lab_priceSucc, 'string', () => String(this.entry?.reward ?? 0));
    scope.bind(this.lab_cd, 'string', () => {
      const end = this.entry?.data?.auctionEndTime;
      const seconds = end ? Math.max(0, timerManager.secondsLeft(end)) : 0;
      return UIText['leftTime：'] + TimeUtil.formatTime(seconds, true);
    });
    this.initPlayerInfo();
  }

  private initPlayerInfo() {
    const { game, scope } = this;
    const { helperManager, playerManager } = game;
    scope.bind(this.obj_playerInfo, 'active', () => this.helper !== null);
    scope.follow(
      () => this.helper?.accAvatarUrl ?? '',
      (avatar) => this.player_icon.setIcon(game, avatar),
    );
    scope.bind(this.lab_playername, 'string', () =>
      playerManager.getPlayerName(this.helper?.accNickName || this.helper?.accountId || '', this.player_name_limit),
    );
    scope.bind(this.lab_helperlevel, 'string', () => String(this.helper?.level ?? 0));
    scope.bind(this.lab_desc1, 'string', () => (this.helper ? helperManager.getBuyItemProDesc(this.helper, true) : ''));
    scope.bind(this.lab_desc2, 'string', () =>
      this.helper ? helperManager.getBuyItemSkillDesc(this.helper, true) : '',
    );
  }

  /** A tap on the helper. */
  onBtnClick() {
    const { game, helper } = this;
    if (!helper) return;
    const data = new UIHelperItemSecoundData(helper, EMUIHelperItemSecoundType.LookDetail);
    game.guiManager.pushPanelFrom(this, 'UIHelperItemSecound', data);
  }

  // ---- On sale

  async onBtnSellCheHuiClick() {
    const { game } = this;
    const id = this.entry?.data?.id;
    // Somebody may buy him meanwhile, and then the next one stands here.
    const question = { content: UIText.Helper_cheHuiShuoMIng, about: () => this.entry?.data?.id };
    if (id && (await isSure(game, { title: 'Helper_jiShou', ...question }))) {
      await this.takeBack(id, 'Helper_xiaJIaChengGong');
    }
  }

  onBtnSellCDEndCheHuiClick() {
    const id = this.entry?.data?.id;
    if (id) return this.takeBack(id, 'Helper_huoQiLingQu');
  }

  private async takeBack(id: string, tip: keyof typeof UIText) {
    const { guiTipsManager, helperManager } = this.game;
    const isDone = await send(async () => helperManager.getInfo()?.requestAuctionDown(id));
    if (isDone) guiTipsManager.showTips(tip);
  }

  // ---- Sold

  async onBtnSuccGetRewardClick() {
    const { guiTipsManager, helperManager, showRewardManager, soundManager } = this.game;
    const id = this.entry?.rewardPlayerId;
    if (!id) return;
    const answer = await helperManager.getInfo()?.requestAuctionIncomeGain(id);
    if (!answer) return;
    soundManager.palySound('auction_income');
    guiTipsManager.showTips('Helper_lingQuChengGong');
    showRewardManager.showUIShowGetItems(answer.awards);
  }

  // ---- Free

  /** Only who isn't bound can be sold: there may be nobody yet. */
  async onBtnAddClick() {
    const { game } = this;
    const { guiManager, helperManager } = game;
    const answer = helperManager.canAddSellHelper();
    if (answer === 'true') guiManager.pushPanelFrom(this, 'UIHelperTradeSellSecound');
    else if (answer === 'show_jiebang') {
      const isWilling = await guiManager.showConfirmNew({
        strTitle: UIText.Helper_jieBang,
        strContent: UIText.Helper_meiYouJIeBangZhuShou,
        strBtnComfirml: UIText.Helper_qianWangJieBang,
        showBtnClsoed: true,
      });
      if (!isWilling) return;
      const type = EMUIHelperItemListType.ToJieBangInUIManageHelper;
      guiManager.pushPanelFrom(this, 'UIHelperManage', { type, closedFunc: () => this.goOn() });
    } else {
      const isWilling = await guiManager.showConfirmNew({
        strTitle: UIText.Helper_yaoQing,
        strContent: UIText.Helper_meiYouJiangYiZhuShou,
        strBtnComfirml: UIText.Helper_liJiYaoQing,
        showBtnClsoed: true,
      });
      if (isWilling) guiManager.pushPanelFrom(this, 'UIHelperInvite');
    }
  }

  /** He has been where helpers are unbound. */
  private goOn() {
    const { guiManager, helperManager } = this.game;
    if (helperManager.canAddSellHelper() === 'true') guiManager.pushPanelFrom(this, 'UIHelperTradeSellSecound');
  }
}
