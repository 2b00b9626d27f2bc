import { AttributeItemData } from '../../app/AttributeItemData';
import { lengthText } from '../../app/amounts';
import { remembered } from '../../app/remembered';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, RichText, Skeleton, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMFishQuality, EMFishType, type GDAward, type GDFishData, UIFishBaseType } from '../../generated/records';
import { getFishAttributeDesc } from '../../items/attributes/attributeTexts';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { getItemQualityTextAndColor } from '../../items/itemQuality';
import { getItemRow } from '../../items/itemRows';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import { closeWhenOver } from './closeWhenOver';
import type { CatchMarks, FishRow, UIFishBaseData } from './UIFishBaseData';

export interface UIFishGetData extends CatchMarks {
  fishData: GDFishData;
  /** What was sold flies from there. */
  posNode?: Node;
  /** Caught on the holiday island. */
  isDeliver?: boolean;
}

/** The `type` of attributes that are whole numbers. */
const NUMBER = 1;
/** An attribute that is described: its colour, its name, and what it does. */
const SPECIAL =
  '<size=32><outline color=#000000 width=2><color=#{0}>{1}</color></outline></size>\n<size=26><color=#FFE1C9>{2}</color></size>';
/** The attribute pool of the holiday island: these are described in place of a value. */
const DESCRIBED_POOL = 7;

/**
 * Shows what the line has brought up and lets the player decide: sell it, keep it, or hand it in. Whoever opens it asks
 * afterwards whether the catch is gone.
 */
export class UIFishGet extends Panel.with({
  titleEffect: Skeleton,
  /** Around what is special. */
  bgEffect: Skeleton,
  fishResultContent: ContentSwitch,
  effectFinsh: Skeleton,
  fishImg: Sprite,
  newRecord: Node,
  newFish: Node,
  labName: Label,
  labType: Label,
  labLength: Label,
  labDesc: Label,
  /** What it does in the aquarium: "list" or "attribute". */
  specialCon: ContentSwitch,
  proList: UIItemsEx,
  specialDesc: RichText,
  priceNode: Node,
  priceDesc: Label,
  priceList: UIItemsEx,
  btnSell: Button,
  btnDeliver: Button,
  btnOrder: Button,
  btnAddBox: Button,
}) {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;
  private data!: UIFishGetData;
  private mode!: UIFishBaseData;
  private row: FishRow | undefined;

  // ---- Show and hide

  override onShow(game: GameApplication, data: UIFishGetData) {
    this.data = data;
    this.mode = game.fishManager.getMode(data.isDeliver ? UIFishBaseType.holidayIsLand : UIFishBaseType.fish);
    this.row = this.mode.getFishConf(data.fishData.templateId);
    this.playGetAni();
    if (this.row) this.fishUI(this.row);
    closeWhenOver(this, this.mode);
    // It is sold, kept or handed in.
    this.scope.watch(
      () => this.mode.hasFishResult(),
      (isWaiting) => !isWaiting && this.onBtnClosedClick(),
    );
  }

  private async playGetAni() {
    await this.titleEffect.play('come');
    if (!this.isValid) return;
    this.titleEffect.play('stand', true);
    const wasTold = remembered(this.data.fishData.id, false);
    if (!this.data.mutation || wasTold.value) return;
    wasTold.value = true;
    this.game.guiTipsManager.showTips('UIFishGet_mutation');
  }

  // ---- What it is

  private fishUI(row: FishRow) {
    const { data, game, mode } = this;
    const { templateId, length } = data.fishData;
    const isRubbish = row.type === EMFishType.Rubbish;
    const look = getItemQualityTextAndColor(game, row.id);
    this.labName.string = getItemRow(game, row.id).name;
    this.labName.color = look.qualityColor;
    this.labName.outlineColor = look.qualityOutLineColor;
    this.labDesc.string = row.desc;
    this.labType.string = game.fishManager.getFishTypeName(row.type);
    this.labLength.node.active = !isRubbish;
    this.labLength.string = `${UIText.length}: ${lengthText(length.toFixed(2))}`;
    this.newRecord.active = !isRubbish && !!data.newRecond;
    this.newFish.active = !isRubbish && !!data.newAtlas;
    this.bgEffect.node.active = row.specialEffects === 1;
    if (row.specialEffects === 1) this.bgEffect.play('stand', true);

    this.priceDesc.string = UIText[mode.priceText];
    const awards = mode.getFishSellAwardInfo(templateId, length);
    this.priceList.setData(
      game,
      awards.map(({ itemId, price }) => new ItemIconInfoEx(game, itemId, Math.floor(price))),
    );
    // With the day the orders change.
    this.scope.follow(
      () => this.isWanted,
      () => this.showButtons(isRubbish),
    );
    this.setEffectFish(row);
    this.specialCon.node.active = !isRubbish;
    if (!isRubbish) this.refreshProList(row);
  }

  private get isWanted() {
    return this.mode.needSubmitOrder(this.data.fishData.templateId);
  }

  private showButtons(isRubbish: boolean) {
    const { isDeliver } = this.mode;
    this.btnDeliver.node.active = isDeliver;
    this.btnOrder.node.active = this.isWanted;
    this.btnSell.node.active = !isDeliver && (!this.isWanted || isRubbish);
    this.btnAddBox.node.active = !isRubbish;
    this.priceNode.active = !this.isWanted;
  }

  private setEffectFish({ type, skeleton }: FishRow) {
    const isRubbish = type === EMFishType.Rubbish;
    this.fishResultContent.setName(isRubbish ? 'img' : 'db');
    if (isRubbish) this.fishImg.image = skeleton;
    else {
      this.effectFinsh.skeleton = skeleton;
      this.effectFinsh.play('idle', true);
    }
  }

  private refreshProList(row: FishRow) {
    const { game } = this;
    const { getAttributeConfigById } = game.staticConfig;
    const isSpecial = getAttributeConfigById(row.effectType[0])?.pool === DESCRIBED_POOL;
    this.specialCon.setName(isSpecial ? 'attribute' : 'list');
    if (isSpecial) {
      const colour = game.helperManager.getSkillColor().get(row.quality);
      this.specialDesc.string = row.effectType
        .map((type, index) => {
          const name = getAttributeConfigById(type)?.name ?? '';
          const desc = getFishAttributeDesc(game, type, row.effectValue[index] ?? 0);
          return StringUtil.stringFormat(SPECIAL, colour, StringUtil.stringFormat(UIText.UIFishGet_skill, name), desc);
        })
        .join('\n');
      return;
    }
    const { templateId, length } = this.data.fishData;
    const properties = [...this.mode.getSingleFishAttribute(templateId, length).values()];
    this.proList.setData(
      game,
      properties.map(({ type, value }) => {
        const isWhole = getAttributeConfigById(type)?.type === NUMBER;
        return new AttributeItemData(type, isWhole ? Math.floor(value) : Number(value.toFixed(4)));
      }),
    );
  }

  // ---- What becomes of it

  /** Sells it, or hands it in on the island. */
  async onBtnSellClick() {
    const { game, mode, row } = this;
    if (!row) return;
    const isPlain = row.type === EMFishType.Rubbish && !this.isWanted;
    if (!isPlain && row.quality >= EMFishQuality.Purple) {
      const strContent = UIText[mode.handleQuestion];
      if (!(await game.guiManager.showConfirm({ strContent, showTwoBtns: true })) || !this.isValid) return;
    }
    const end = await mode.reqFishEnd();
    if (mode.isOver) return;
    const { awards } = await mode.handleCatch();
    if (mode.isOver) return;
    const { posNode } = this.data;
    if (posNode?.isValid) {
      const { x, y } = posNode.toWorld();
      game.propInit.showTurntableReward(x, y, awards);
      game.soundManager.palySound('fish_sold');
    }
    this.showAwards(end?.awards);
  }

  /** Hands it in for the order that asks for it. Refused or not, the panel closes: the fish still hangs on the line. */
  async onBtnOrderClick() {
    const { fishManager, guiTipsManager } = this.game;
    try {
      const end = await this.mode.reqFishEnd();
      await fishManager.reqFishSubmitOrder('fishGet_order');
      guiTipsManager.showTips('UIFishGet_sell_suc');
      this.showAwards(end?.awards);
    } finally {
      if (this.isValid) this.onBtnClosedClick();
    }
  }

  /** The aquarium has the places; it closes this panel when the fish is in. */
  onBtnEquipClick() {
    if (!this.row) return;
    const { isDeliver } = this.mode;
    this.game.functionManager.openEntry('UIFishAquariumInfo', {
      flag: true,
      fishType: this.row.type,
      isAct: isDeliver,
    });
  }

  private showAwards(awards?: ReadonlyMap<unknown, GDAward>) {
    if (awards?.size) this.game.showRewardManager.showUIShowGetItems(awards);
  }
}
