import { lengthText } from '../../../app/amounts';
import { MathUtil } from '../../../app/MathUtil';
import { StringDefine } from '../../../app/StringDefine';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Sprite } from '../../../engine';
import { UIFishBaseType } from '../../../generated/records';
import { showQuality } from '../../../items/itemQuality';
import { claim } from '../../../items/rewards/claim';
import { restWith } from '../../../ui/helpers/presses';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { Panel } from '../../../ui/Panel';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { propertyList } from '../tackle/propertyList';
import type { AquariumLine } from './UIFishAquariumInfo';

type KeptLine = Extract<AquariumLine, { showType: 'info' }>;

const HEIGHTS = { title: 60, info: 132, place: 132 };

/** In the aquarium nothing is rounded up. */
export const keptLength = (length: number) => lengthText(MathUtil.getDecimalPlaces(length).toFixed(2), 'cm');

/** A line of the aquarium's list. */
export class UIFishAquariumInfoItem extends UIListItem.with({
  /** By what the line is: "title", "info", "place". */
  content: ContentSwitch,
  labTitle: Label,
  imgQuality: Sprite,
  imgIcon: Sprite,
  labName: Label,
  labLen: Label,
  proList: UIItemsEx,
  /** In place of the attributes, for a fish that bends the rules. */
  labSpecial: Label,
  btnSell: Button,
  labSell: Label,
  /** "putIn" or "none". */
  place: ContentSwitch,
}) {
  declare data: AquariumLine;

  override dataChanged() {
    const { data } = this;
    this.node.height = HEIGHTS[data.showType];
    this.content.setName(data.showType);
    if (data.showType === 'title') {
      const name = this.game.fishManager.getFishTypeName(data.fishType);
      this.labTitle.string = `${name}:  ${data.curCount}/${data.maxCount}`;
    } else if (data.showType === 'place') this.place.setName(data.canPutIn ? 'putIn' : 'none');
    else this.showFish(data);
  }

  private showFish({ mode, fish: { templateId, length }, canSell }: KeptLine) {
    const { game } = this;
    const item = game.staticConfig.getItemConfigById(templateId);
    const quality = item?.quality ?? 1;
    const { qualityFrame, qualityColor } = showQuality(quality, StringDefine.Quality_ResName + quality);
    this.imgQuality.image = qualityFrame;
    this.imgIcon.image = item?.icon ?? '';
    this.labName.string = item?.name ?? '';
    this.labName.color = qualityColor;
    this.labLen.string = keptLength(length);
    const special = game.staticConfig.getAttributeConfigById(mode.getSpecialAttribute(templateId));
    this.labSpecial.node.active = special !== undefined;
    this.labSpecial.string = StringUtil.stringFormat(UIText.UIFishGet_skill, special?.name ?? '');
    this.labSpecial.color = qualityColor;
    this.proList.node.active = !special;
    if (!special) {
      this.proList.setDataNoDestoryItems(game, propertyList(game, mode.getSingleFishAttribute(templateId, length)));
    }
    this.btnSell.node.active = canSell;
    this.labSell.string = mode.isDeliver ? UIText.UIActivityHolidayIsland_btn_deliver : UIText.UIFishAquariumInfo_sell;
  }

  onClickSell() {
    const { data, game } = this;
    if (data.showType !== 'info') return;
    const { templateId, length } = data.fish;
    const item = game.staticConfig.getItemConfigById(templateId);
    if (!item) return;
    const name = `<color=${StringDefine.qualityColorDict[item.quality]}> ${item.name} </color>`;
    const question = data.mode.isDeliver ? UIText.UIActivityHolidayIsland_deliver : UIText.UIFishAquarium_sell;
    game.guiManager.pushPanel('UIFishSellConfirm', {
      strContent: `<color=#C95B00>${question}</color>${name}`,
      confirmCallback: () => this.sell(data),
      len: length,
      templateId,
      isHolidayAct: data.mode.type === UIFishBaseType.holidayIsLand,
    });
  }

  /** Several can be on their way, each of them once. */
  private sell({ mode, fish }: KeptLine) {
    return claim(this.game, () => mode.giveKept(fish.id));
  }

  async onPutIn() {
    const { data, game } = this;
    const { fishManager, guiTipsManager, propInit, showRewardManager, soundManager } = game;
    if (data.showType !== 'place') return;
    const { mode } = data;
    if (!mode.hasFishResult()) {
      guiTipsManager.showTips('UIFishAquariumInfo_Nothing');
      return;
    }
    const put = async () => {
      const end = await mode.reqFishEnd();
      const awards = await mode.keepCatch();
      soundManager.palySound('aquarium_splash');
      fishManager.closedUIGetPanel();
      if (awards?.size && this.isValid) {
        const { x, y } = this.node.toWorld();
        propInit.showTurntableReward(x, y, awards);
      }
      if (end?.awards.size) showRewardManager.showUIShowGetItems(end.awards);
    };
    // Nor does he leave before it is in: the panel below still offers to give it away.
    await restWith([this.node.getComponentInParents(Panel)!.node], put);
  }
}
