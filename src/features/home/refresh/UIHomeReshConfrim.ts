import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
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
import { isUntouched } from '../homeRules';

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
  /** For a video, or for the price of one. */
  btnADBuy: Node,
  btnADBuyGray: Node,
  btnADBuylabTips: Label,
  btnADBuylabCD: Label,
  objCD: Node,
  videoIcons: [PlatformADIcon],
  labFree: [Label],
}) {
  override closesOutside = true;
  override isAboutOne = true;
  private price = 0;

  override onShow(game: GameApplication, home: GDHome) {
    const { homeManager, platform, staticConfig, timerManager } = game;
    const { scope } = this;
    this.labContent.string = UIText.UIHomeReshConfrim_text_content;
    for (const icon of this.videoIcons) {
      icon.updateItem(game, undefined);
      icon.node.active = platform.hasVideos;
    }
    const way = platform.hasVideos ? UIText.UIHomeReshConfrim_free : UIText.UIHomeReshConfrim_daily;
    for (const label of this.labFree) label.string = way;
    scope.follow(
      () => homeManager.getResources(home).filter(isUntouched),
      (loads) => this.loads.setDataNoDestoryItems(game, loads),
    );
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

    const left = () => homeManager.getDailyFreeRefreshMaxCount() - homeManager.getHomeADReshTimes();
    const nextAt = () => homeManager.getPlayerHome()?.refreshAdCdEndAt ?? 0;
    scope.bind(this.btnADBuylabTips, 'string', () =>
      StringUtil.stringFormat(UIText.UIHomeReshConfrim_text_dayFreeLeftTimes, Math.max(0, left())),
    );
    scope.bind(this.btnADBuy, 'active', () => homeManager.showBtnUpdateRed());
    scope.bind(this.btnADBuyGray, 'active', () => !homeManager.showBtnUpdateRed());
    scope.bind(this.objCD, 'active', () => left() > 0 && !timerManager.hasCome(nextAt()));
    countdown(game, scope, this.btnADBuylabCD, nextAt);
  }

  onBtnBuyClick() {
    if (this.game.rootModel.IsEnough(EMValueItemId.Diamond, this.price, true)) return this.refresh(Refresh.Bought);
  }

  onBtnADClick() {
    const { adBonusManager, platform } = this.game;
    const { UIHomeReshConfrim_text_adContent: forVideo, UIHomeReshConfrim_dailyContent: forDiamonds } = UIText;
    const content = platform.hasVideos ? forVideo : forDiamonds;
    adBonusManager.offer({ content, adBonusPoint: AdBonusPoint.HomeReoureResh }, (paidBy) =>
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
