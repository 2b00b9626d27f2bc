import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBounsType, type GDHome } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { AdBonusPoint } from '../../../platform/IPlatform';
import { countdown } from '../../../ui/helpers/countdown';
import { send } from '../../../ui/helpers/send';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { PlatformADIcon } from '../../platform/PlatformADIcon';
import { isUntouched, MOST_FIELDS } from '../homeRules';

/** What the server is asked for. */
enum Refresh {
  Bought = 0,
  Video = 1,
  /** For diamonds in place of the video. */
  VideoSkipped = 2,
}

/** Puts new loads on the player's fields, for diamonds or after a video. It shows which ones go. */
export class UIHomeReshConfrim extends Panel.with({
  labContent: Label,
  /** What nobody pulls at. */
  loads: UIItemsEx,
  UICostIdNum: UICostIdNumTemplate,
  btnBuy: Button,
  /** What a video brings, and how often. */
  freeSide: [Node],
  btnADBuy: Node,
  btnADBuyGray: Node,
  btnADBuylabTips: Label,
  btnADBuylabCD: Label,
  objCD: Node,
  videoIcons: [PlatformADIcon],
}) {
  override closesOutside = true;
  override isAboutOne = true;
  private price = 0;

  override onShow(game: GameApplication, home: GDHome) {
    const { homeManager, platform, staticConfig, timerManager } = game;
    const { scope } = this;
    this.labContent.string = UIText.UIHomeReshConfrim_text_content;
    for (const icon of this.videoIcons) icon.updateItem(game, undefined);
    const going = () => homeManager.getResources(home).filter(isUntouched);
    scope.follow(going, (loads) => this.loads.setDataNoDestoryItems(game, loads));
    /** Where all is being pulled, nothing new has room. */
    const hasRoom = () => going().length > 0 || homeManager.getResources(home).length < MOST_FIELDS;
    scope.bind(this.btnBuy, 'interactable', hasRoom);
    scope.follow(
      () => {
        const { homeRefreshCost } = staticConfig.SettingConfig;
        return homeRefreshCost[Math.min(homeManager.getHomeReshTime(), homeRefreshCost.length - 1)];
      },
      (price) => {
        this.price = price;
        this.UICostIdNum.setData(game, EMValueItemId.Diamond, price, true);
      },
    );

    for (const part of this.freeSide) part.active = platform.hasVideos;
    const left = () => homeManager.getDailyFreeRefreshMaxCount() - homeManager.getHomeADReshTimes();
    const nextAt = () => homeManager.getPlayerHome()?.refreshAdCdEndAt ?? 0;
    scope.bind(this.btnADBuylabTips, 'string', () =>
      StringUtil.stringFormat(UIText.UIHomeReshConfrim_text_dayFreeLeftTimes, Math.max(0, left())),
    );
    const isFree = () => hasRoom() && homeManager.showBtnUpdateRed();
    scope.bind(this.btnADBuy, 'active', isFree);
    scope.bind(this.btnADBuyGray, 'active', () => !isFree());
    scope.bind(this.objCD, 'active', () => left() > 0 && !timerManager.hasCome(nextAt()));
    countdown(game, scope, this.btnADBuylabCD, nextAt);
  }

  onBtnBuyClick() {
    if (this.game.rootModel.IsEnough(EMValueItemId.Diamond, this.price, true)) return this.refresh(Refresh.Bought);
  }

  onBtnADClick() {
    const offer = { content: UIText.UIHomeReshConfrim_text_adContent, adBonusPoint: AdBonusPoint.HomeReoureResh };
    this.game.adBonusManager.offer(offer, (paidBy) =>
      this.refresh(paidBy === EMBounsType.Video ? Refresh.Video : Refresh.VideoSkipped),
    );
  }

  private async refresh(kind: Refresh) {
    const { guiManager, guiTipsManager, homeManager } = this.game;
    const answer = await send(async () => homeManager.getPlayerHome()?.requestRefresh(kind));
    if (!answer) return;
    guiTipsManager.showTips('updateSucc');
    guiManager.closePanel(this);
  }
}
