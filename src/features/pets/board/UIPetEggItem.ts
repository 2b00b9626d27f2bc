import { countText } from '../../../app/amounts';
import { getShortageText } from '../../../app/configTexts';
import { MathUtil } from '../../../app/MathUtil';
import { StringDefine } from '../../../app/StringDefine';
import { StringUtil } from '../../../app/StringUtil';
import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Skeleton } from '../../../engine';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { inTurn } from '../../../net/AskedAlready';
import { confirmSpending } from '../../../ui/helpers/askSpending';
import { catchUp } from '../../../ui/helpers/catchUp';
import { send } from '../../../ui/helpers/send';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UITools } from '../../../ui/UITools';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { PetManagerEvents } from '../PetManagerEvents';
import { PetEggType } from './PetEggType';

export interface PetEgg {
  type: PetEggType;
  /** Row of PetEgg; 0: the free one. */
  eggId: number;
}

/** Seconds for which an egg may lie still. */
const LEAST_REST = 1;
const MOST_REST = 10;

/** An egg that waits to be opened: a free one, or one that is bought. */
export class UIPetEggItem extends UIItemTemplate.with({
  content: ContentSwitch,
  cntNode: Node,
  labEggCnt: Label,
  labTime: Label,
  labCost: UICostIdNumTemplate,
  dbEgg: Skeleton,
}) {
  declare data: PetEgg;
  private actionStandName = '';

  override addListener() {
    UITools.AddButtonEvent(this.getComponent(Button)!, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    if (this.data.type === PetEggType.freeEgg) this.refreshFreeEggUI();
    else this.refreshNormalEggUI();
  }

  onBtnClick() {
    return this.data.type === PetEggType.freeEgg ? this.freeGet() : this.buyEgg();
  }

  refreshFreeEggUI() {
    const { game, labTime, scope } = this;
    const { petManager, staticConfig } = game;
    this.content.setName('free');
    this.actionStandName = 'stand1';
    this.playStandAction();
    scope.bind(this.labEggCnt, 'string', () => String(petManager.freeEggCnt));
    scope.follow(
      () => Math.ceil(petManager.nextRecoverEggInterval),
      (seconds) => {
        labTime.node.active = seconds > 0;
        const time = TimeUtil.formatTime(seconds);
        const { PetEggRecoverCount } = staticConfig.SettingConfig;
        labTime.string = StringUtil.stringFormat(UIText.UIPetEggItem_ts_hd, time, PetEggRecoverCount);
      },
    );
  }

  refreshNormalEggUI() {
    const { game, labCost, row, scope } = this;
    this.content.setName('cost');
    if (!row) return;
    this.actionStandName = row.actionName;
    this.playStandAction();
    scope.follow(
      () => game.petManager.getEggCost(row.id).costId,
      () => {
        const { costId, costNum } = game.petManager.getEggCost(row.id);
        if (costId) labCost.setData(game, costId, costNum, true);
      },
    );
  }

  private get row() {
    return this.game.staticConfig.getPetEggConfigById(this.data.eggId);
  }

  // ---- It moves now and then, each when it likes

  private readonly playStandAction = async () => {
    this.stopStandAction();
    const name = this.actionStandName;
    if (name) await this.dbEgg.play(name);
    if (this.isValid) this.scheduleOnce(this.playStandAction, MathUtil.getRandom(LEAST_REST * 10, MOST_REST * 10) / 10);
  };

  private stopStandAction() {
    this.unschedule(this.playStandAction);
  }

  // ---- Opening

  private freeGet() {
    const { guiTipsManager, petManager } = this.game;
    const canGet = () => {
      const hasEgg = petManager.freeEggCnt > 0;
      if (!hasEgg) guiTipsManager.showTips('UIPetEggItem_ts_cwdbz');
      return hasEgg;
    };
    return this.open('open1', canGet, () => petManager.requestPetEggFreeGet());
  }

  private async buyEgg() {
    const { data, game, row } = this;
    const { guiManager, guiTipsManager, petManager, rootModel, staticConfig } = game;
    const { costId, costNum } = petManager.getEggCost(data.eggId);
    const item = staticConfig.getItemConfigById(costId);
    if (!row || !item) {
      guiTipsManager.showTips('UIPetEggItem_ts_cwerror');
      return;
    }
    if (!(await this.askWhetherToBuy(row.quality, item.icon, costNum))) return;
    const canPay = () => {
      const isEnough = rootModel.getItemCount(costId) >= costNum;
      if (!isEnough) guiManager.showTips(getShortageText(item, UIText.UIPetEggItem_ts_bz));
      return isEnough;
    };
    await this.open(row.openActionName, canPay, () => petManager.requestPetEggBuy(data.eggId));
  }

  /** Unless he has ticked today that he needn't be asked. */
  private async askWhetherToBuy(quality: number, sprite: string, costNum: number): Promise<boolean> {
    const { petManager, timerManager } = this.game;
    const today = timerManager.todayTimes;
    if (petManager.getPetEggBuyTipsSaveTime() === today) return true;
    const colour = StringDefine.petQualityColor[quality] ?? StringDefine.QualityColor7_Red;
    const letters = `<color=${colour}>${StringDefine.qualityPetText[quality] ?? 'SSS'}</color>`;
    const words = `${UIText.UIPetEggItem_ts_gm} ${letters}${UIText.UIPetEggItem_ts_jcw}`;
    const question = {
      descO: UIText.UIPetEggItem_ts_sfxh,
      descT: countText(costNum),
      sprite,
      richTextDesc: `<size=32><color=#BB611F>${words}</color></size>`,
    };
    return confirmSpending(this.game, question, (isTicked) => {
      petManager.savePetEggBuyShowTipTag(isTicked ? today : 0);
    });
  }

  /** One egg after the other: the one before it decides whether there is still room, and the money. */
  private async open(animation: string, canGet: () => boolean, request: () => Promise<{ freeSlot: number }>) {
    const { guiTipsManager, petManager } = this.game;
    const { openingEgg } = petManager;
    while (openingEgg.value) await openingEgg.value;
    if (!this.isValid) return;
    if (petManager.isPetSlotMax()) {
      guiTipsManager.showTips('UIPetEggItem_ts_cwdym');
      return;
    }
    if (!canGet()) return;
    const opening = this.hatch(animation, canGet, request);
    openingEgg.value = opening;
    await opening;
    if (openingEgg.value === opening) openingEgg.value = null;
  }

  /** The shell breaks, then the server says who was in it. */
  private async hatch(animation: string, canGet: () => boolean, request: () => Promise<{ freeSlot: number }>) {
    const { petManager, soundManager } = this.game;
    this.stopStandAction();
    soundManager.palySound('pet_hatch');
    // Automatic merging may just have bought one: then there is less left to pay with.
    await Promise.all([this.dbEgg.play(animation), catchUp()]);
    if (!this.isValid) return;
    this.playStandAction();
    // It may still wait for that one's answer.
    const answer = await send(() => inTurn(async () => (canGet() ? request() : null)));
    if (!answer) return;
    const eventName = PetManagerEvents.playSpine;
    petManager.emit(eventName, {
      eventName,
      slot: answer.freeSlot,
      resName: 'se_pet_upgrade',
      actionName: 'mix',
      loop: false,
    });
  }
}
