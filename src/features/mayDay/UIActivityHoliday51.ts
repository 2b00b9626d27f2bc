import { EMFunctionType } from '../../app/EMFunctionType';
import { StringDefine } from '../../app/StringDefine';
import { SwitchKeys } from '../../app/SwitchKeys';
import { UIText } from '../../app/UIText';
import { Label, Node, ProgressBar, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMActivityType } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { showPicture } from '../../items/icons/showPicture';
import { UIItemIconEx } from '../../items/icons/UIItemIconEx';
import { restWith } from '../../ui/helpers/presses';
import { send } from '../../ui/helpers/send';
import { FestivalPanel } from '../activities/FestivalPanel';
import { prizeInfo } from '../activities/prizeInfo';
import { UIActivityHoliday51Item } from './UIActivityHoliday51Item';

/** The May-Day festival: nine bushes on a beach to dig up, and rewards for all the digging. */
export class UIActivityHoliday51 extends FestivalPanel.with({
  /** The board. */
  UIItemsEx: [UIActivityHoliday51Item],
  // The next reward and the way to it; or that there is none left.
  box_Hanve: Node,
  box_noHanve: Node,
  btn_quality: UIItemIconEx,
  getAwardPor: Label,
  imgPor: ProgressBar,
  btnCashShop: Node,
  btnToFish: Node,
  btn_change: Node,
  btn_openAll: Node,
}) {
  private isPlayTween = false;

  override onShow(game: GameApplication) {
    const { scope, source } = this;
    if (!this.stayUntilEnd(source, UIText.island_yiEnd)) return;
    for (const [place, row] of this.UIItemsEx.entries()) row.updateItem(game, place);
    scope.bind(this.btnCashShop, 'active', () => game.switchManager.get(SwitchKeys.Payment));
    scope.bind(this.btnToFish, 'active', () => game.switchManager.get(SwitchKeys.HolidayIsland));
    this.showStep();
  }

  private get source() {
    return this.game.activityHoliday51Manager;
  }

  // ---- The reward for all the digging

  private showStep() {
    const { btn_quality, game, scope, source } = this;
    scope.bind(this.box_Hanve, 'active', () => !!source.getStep());
    scope.bind(this.box_noHanve, 'active', () => !source.getStep());
    scope.follow(
      () => source.getStep()?.prize,
      (prize) => {
        const { icon, labLv, nodeNum, quality } = btn_quality;
        for (const { node } of [icon, labLv]) node.active = !!prize;
        nodeNum.active = !!prize;
        if (prize) btn_quality.setData(game, prizeInfo(game, prize));
        // It can be claimed all the same.
        else showPicture(game, quality, `${StringDefine.Quality_ResName}1`);
      },
    );
    scope.bind(this.getAwardPor, 'string', () => {
      const { progress = 0, tier = 0 } = source.getStep() ?? {};
      return `${progress}/${tier}`;
    });
    scope.bind(this.imgPor, 'progress', () => {
      const { progress = 0, tier = 0 } = source.getStep() ?? {};
      return source.canClaimStep() ? 1 : progress / tier || 0;
    });
    scope.follow(
      () => source.canClaimStep(),
      () => this.playTween(),
    );
  }

  /** It can't wait to be taken. */
  private async playTween() {
    if (this.isPlayTween) return;
    this.isPlayTween = true;
    const wobble = () =>
      tween(this.btn_quality.node)
        .to(0.1, { angle: -15 })
        .to(0.2, { angle: 15 })
        .to(0.15, { angle: -10 })
        .to(0.15, { angle: 10 })
        .to(0.1, { angle: -8 })
        .to(0.1, { angle: 5 })
        .to(0.03, { angle: 0 })
        .delay(5)
        .start();
    while (this.isValid && this.source.canClaimStep() && (await wobble()));
    this.isPlayTween = false;
  }

  async onBtnItemTipsClick() {
    const { btn_quality, source } = this;
    const step = source.getStep();
    if (!step) return;
    if (!source.canClaimStep()) {
      if (step.prize) source.describePrize(this, step.prize, btn_quality.node);
      return;
    }
    const { awards } = await source.getDig()!.requestReceiveReward(step.number);
    await source.showAwards(awards);
  }

  // ---- The whole board

  onBtnOpenAllClick() {
    const { game, source } = this;
    return this.workOnBoard(async () => {
      const bushes = this.UIItemsEx.filter((row) => !row.isOpen);
      if (bushes.length === 0) return game.guiTipsManager.showTips('mayDay_allOpen');
      if (!game.rootModel.IsEnough(EMValueItemId.IslandActCoin, bushes.length, true)) return;
      const response = await this.holdBoard(async () => {
        const response = await send(() => source.getDig()!.requestOpenHole(0, true));
        if (response) game.soundManager.palySound('mayDay_dig');
        if (response) await Promise.all(bushes.map((row) => row.allOpen()));
        return response;
      });
      if (response) await source.showAwards(response.awards);
    });
  }

  onBtnChangeClick() {
    const { game, source } = this;
    const { guiManager, guiTipsManager } = game;
    return this.workOnBoard(async () => {
      const bushes = this.UIItemsEx.filter((row) => !row.isOpen).length;
      if (bushes === this.UIItemsEx.length) return guiTipsManager.showTips('mayDay_noneOpen');
      const question = { strContent: UIText.mayDay_askChange, showTwoBtns: true, showBtnClsoed: true };
      if (bushes > 0 && !(await guiManager.showConfirm(question))) return;
      // Meanwhile the festival may have ended.
      if (!this.isValid) return;
      await this.holdBoard(async () => {
        if (!(await send(() => source.getDig()!.requestResetHole()))) return;
        game.soundManager.palySound('mayDay_grow');
        await Promise.all(this.UIItemsEx.map((row) => row.resetState()));
      });
    });
  }

  /** One thing at a time. What the player digs up at the moment he gets to see first. */
  private workOnBoard(work: () => Promise<unknown>) {
    const { btn_change, btn_openAll, UIItemsEx } = this;
    const rest = async () => {
      await Promise.all(UIItemsEx.map((row) => row.digging));
      if (this.isValid) await work();
    };
    return restWith([btn_change, btn_openAll, ...UIItemsEx.map((row) => row.btn_dig)], rest);
  }

  /** Everything moves; afterwards the board shows what the server says. */
  private async holdBoard<T>(work: () => Promise<T>): Promise<T> {
    for (const row of this.UIItemsEx) row.isMoving = true;
    const result = await work();
    for (const row of this.UIItemsEx) row.release();
    return result;
  }

  // ---- Its pages

  onBtnRewardPreviewClick() {
    const { guiManager, playerActivityManager, staticConfig } = this.game;
    const { islandGachaShowProbability, islandGachaShowProbabilityQuality } = staticConfig.SettingConfig;
    guiManager.pushPanelFrom(this, 'UIActivityRewardListNew', {
      map: playerActivityManager.getActivityRewardMap(this.source.getDigKey(), EMActivityType.Dig),
      gailvSet: islandGachaShowProbability,
      qualitySet: islandGachaShowProbabilityQuality,
    });
  }

  onBtnShopClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityHoliday51Shop');
  }

  onBtnCashShopClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityHoliday51CashShop');
  }

  onBtnToFishClick() {
    return this.game.functionManager.openEntry(EMFunctionType.HolidayIsland);
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelpSpecial', '海岛庆典');
  }
}
