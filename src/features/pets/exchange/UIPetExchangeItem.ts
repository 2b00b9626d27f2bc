import { StringDefine } from '../../../app/StringDefine';
import { Button, Label, Node, Sprite } from '../../../engine';
import { showPicture } from '../../../items/icons/showPicture';
import { getItemQualityTextAndColor } from '../../../items/itemQuality';
import { getItemRow } from '../../../items/itemRows';
import { claim } from '../../../items/rewards/claim';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { getWorldPositionTop } from '../../../ui/NodeUtil';
import { PetManagerEvents } from '../PetManagerEvents';
import { PetDebrisType, type PetExchange } from './PetExchange';

const ENOUGH = '#0eac0e';
const TOO_FEW = '#d4331a';

/** One exchange: what it takes, how much of it the player holds, and what he gets. */
export class UIPetExchangeItem extends UIListItem.with({
  outIconDi: Sprite,
  outIcon: Sprite,
  exchangeGoodsBtn: Button,
  labGoods: Label,
  puzzleDi: Sprite,
  puzzleIcon: Sprite,
  puzzleBtn: Button,
  needCount: Label,
  totalCount: Label,
  exchangeBtn: Button,
  redNode: Node,
}) {
  declare data: PetExchange;

  override dataChanged() {
    const { game, goods, need, scope } = this;
    showPicture(game, this.outIcon, goods.icon, goods.resBundle);
    showPicture(game, this.outIconDi, StringDefine.Quality_ResName + goods.quality);
    this.labGoods.string = goods.name;
    const needed = getItemRow(game, need.id);
    showPicture(game, this.puzzleIcon, needed.icon, needed.resBundle);
    showPicture(game, this.puzzleDi, getItemQualityTextAndColor(game, need.id).qualityFrame);
    this.totalCount.string = `/${need.count}`;
    scope.bind(this.needCount, 'string', () => `${this.held}`);
    scope.follow(
      () => this.canExchange,
      (isEnough) => {
        this.needCount.color = isEnough ? ENOUGH : TOO_FEW;
        this.exchangeBtn.interactable = isEnough;
        this.redNode.active = isEnough && this.isWorthADot;
      },
    );
  }

  // ---- What it takes and gives

  private get need() {
    const { data } = this;
    if (data.type === PetDebrisType.debris) return { id: data.debrisData.needItemId, count: data.debrisData.needCount };
    return { id: data.freeEggExchangeData.needId, count: data.freeEggExchangeData.needCount };
  }

  private get held() {
    const { petManager, rootModel } = this.game;
    const { id } = this.need;
    return this.data.type === PetDebrisType.debris ? petManager.getPuzzleCount(id) : rootModel.getItemCount(id);
  }

  private get canExchange() {
    return this.held >= this.need.count;
  }

  private get isWorthADot() {
    return this.data.type !== PetDebrisType.debris || this.data.debrisData.showRedPoint > 0;
  }

  private get goods() {
    const { data, game } = this;
    if (data.type === PetDebrisType.debris) return data.debrisData;
    return getItemRow(game, data.freeEggExchangeData.targetPropsId);
  }

  // ---- Buttons

  async exchangeClick() {
    const { data, game } = this;
    const { guiTipsManager, petManager } = game;
    if (!this.canExchange) return;
    if (data.type === PetDebrisType.freeEggExchangeTicket) {
      if (!(await claim(game, () => petManager.playerPet!.requestFreeEggExchange(1)))) return;
    } else {
      if (petManager.isPetSlotMax()) {
        guiTipsManager.showTips('UIPetEggItem_ts_cwlbz');
        return;
      }
      const response = await claim(game, () => petManager.requestPetDebrisExchange(data.debrisData.id));
      if (!response) return;
      const eventName = PetManagerEvents.newPet;
      petManager.emit(eventName, { eventName, slot: response.resSlot });
    }
    guiTipsManager.showTips('UIPetExchangeItem_ts_dhcg');
  }

  puzzleTips() {
    this.game.showItemTipsManager.showItemTips(this.need.id, getWorldPositionTop(this.puzzleBtn.node));
  }

  exchangeGoodsTips() {
    const { name, desc } = this.goods;
    this.game.showItemTipsManager.showItemTips2(name, desc, getWorldPositionTop(this.exchangeGoodsBtn.node));
  }
}
