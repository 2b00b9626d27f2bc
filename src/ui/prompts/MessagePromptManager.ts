import { shallowReactive } from '@vue/reactivity';
import { getHomeResourceTitle } from '../../app/configTexts';
import { EMFunctionType } from '../../app/EMFunctionType';
import { ofPlayer } from '../../app/PlayerScope';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { instantiate, type Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot } from '../../generated/records';
import { MessagePromptItem } from './MessagePromptItem';

const ORANGE = '<color=#CD7606>{0}</color>';
const highlight = (text: string) => StringUtil.stringFormat(ORANGE, text);
/** Ids of the appearances of a slot that the player has got and not yet looked at. */
const newAppearances = () => ofPlayer(() => shallowReactive(new Map<number, number>()));

/** Short notices that slide in from the right while the player goes on playing. Callers needn't wait for them. */
export class MessagePromptManager {
  readonly showWeaponHuanHuaRedMap = newAppearances();
  readonly showShieldHuanHuaRedMap = newAppearances();
  readonly showHelmetHuanHuaRedMap = newAppearances();
  readonly showArmorHuanHuaRedMap = newAppearances();
  /** The line that shows them; made for the player's first one. */
  private script: MessagePromptItem | null = null;

  constructor(
    private readonly game: GameApplication,
    private readonly container: Node,
  ) {}

  /** Resolves with true when the line is there. */
  async init() {
    if (this.script) return true;
    const prefab = await this.game.assetsManager.getPrefab('prefabs/item/MessagePromptItem');
    // Another prompt may have made it meanwhile.
    if (prefab && !this.script) {
      const line = this.container.addChild(instantiate(prefab));
      this.script = line.getComponent(MessagePromptItem)!;
      this.game.playerScope.onEnd(() => {
        line.destroy();
        this.script = null;
      });
    }
    return this.script !== null;
  }

  /** Forgets the prompts that wait. */
  clear() {
    this.script?.clear();
  }

  private async show(text: string) {
    if (await this.init()) this.script!.showData(text);
  }

  // ---- What there is to tell

  onNewFunctionOpen(name: string) {
    return this.show(highlight(name) + UIText.Unlocked);
  }

  onBoxlevelupSucc() {
    return this.show(highlight(UIText.box) + UIText.levelUpComplete);
  }

  /** Somebody has challenged the player. */
  async onBeiTiaoZhanle() {
    if (this.game.functionManager.IsOpen(EMFunctionType.pvp)) await this.show(UIText.ni + UIText.beiFightle);
  }

  /** The player has got an appearance; it is marked as new until he looks at it. */
  async onGetNewHuanHua(itemId: number) {
    const marks = {
      [EMEquipSlot.Weapon]: [UIText.equip_Weapon, this.showWeaponHuanHuaRedMap],
      [EMEquipSlot.Shield]: [UIText.equip_Shield, this.showShieldHuanHuaRedMap],
      [EMEquipSlot.Helmet]: [UIText.equip_Helmet, this.showHelmetHuanHuaRedMap],
      [EMEquipSlot.Armor]: [UIText.equip_Armor, this.showArmorHuanHuaRedMap],
    } as const;
    const slot = this.game.staticConfig.getItemConfigById(itemId)?.subtype;
    if (!slot || !(slot in marks)) return;
    const [name, marked] = marks[slot as keyof typeof marks];
    marked.value.set(itemId, itemId);
    await this.show(StringUtil.stringFormat(UIText.get_n_HuanHua, highlight(name)));
  }

  onBoxCountIsMax() {
    return this.show(highlight(UIText.box) + UIText.isMaxValue);
  }

  onTicketCountIsMax() {
    return this.show(highlight(UIText.ticket) + UIText.isMaxValue);
  }

  /** Something to collect has appeared at the home. */
  async onHomeNewResoure({ templateId }: { templateId: number }) {
    const resource = this.resourceName(templateId);
    if (resource) await this.show(UIText.homeChuXianLe + highlight(resource));
  }

  /** Somebody takes it away. */
  async onHomeBeiQiang({ templateId }: { templateId: number }) {
    const resource = this.resourceName(templateId);
    if (resource) await this.show(highlight(resource) + UIText.zhengzaiBeiQiangDuo);
  }

  async onHomeResoureFinished({ resourceTemplateId }: { resourceTemplateId: number }) {
    const resource = this.resourceName(resourceTemplateId);
    if (resource) await this.show(highlight(resource) + UIText.CaiJiComplete);
  }

  private resourceName(id: number) {
    const row = this.game.staticConfig.getHomeResourceConfigById(id);
    return row && getHomeResourceTitle(row);
  }

  /** Automatic box opening is over. */
  onBoxEntrusEnding() {
    return this.show(UIText.ziDongOpenBoxEnd);
  }

  /** Somebody takes back what the player collects at another's home. */
  onHomeOtherPlayerIsQiang(resource: string) {
    return this.show(highlight(resource) + UIText.zhengzaiBeiDuoHui);
  }

  async onAddNewGuildApp() {
    if (this.game.guildManager.isHaveUnion()) await this.show(UIText.receiveNewGuildApp);
  }

  /** A member of the guild asks for help with his box. */
  async onAddNewGuildBox() {
    if (this.game.guildManager.isHaveUnion()) await this.show(highlight(UIText.tuanyuan) + UIText.requestBoxAddSpeed);
  }

  /** The party of an anchor room begins. */
  onAnchorStart() {
    return this.show(UIText.UIAnchor_gameStart);
  }
}
