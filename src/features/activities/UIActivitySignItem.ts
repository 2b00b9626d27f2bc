import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GDAward } from '../../generated/records';
import { EMRewardState } from '../../items/enums';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../items/icons/UIItemIconEx';
import { getItemRow } from '../../items/itemRows';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import type { UIMountIcon } from '../mounts/UIMountIcon';
import type { UIActivitySignItemData } from './UIActivitySignItemData';

/** One day of a sign-in page, and its reward. A mount stands there itself. */
export class UIActivitySignItem<D = UIActivitySignItemData> extends UIItemTemplate.with({
  /** Behind a day whose reward can be had, and behind all others. */
  bg_canget: Node,
  bg_nocanget: Node,
  labDay: Label,
  labName: Label,
  itemIcon: UIItemIconEx,
  /** In the icon's place; a tap tells about the mount. */
  objMountTips: Node,
  objMountParent: Node,
  /** Lies over a day whose reward is taken. */
  objMask: Node,
}) {
  declare data: D;
  private mount: Promise<UIMountIcon> | null = null;

  // Of the days that activities have in common; others have days of their own kind.

  /** From 1. */
  protected get day(): number {
    const { data, signInList } = this.data as UIActivitySignItemData;
    return signInList.indexOf(data) + 1;
  }

  protected get rewards(): ReadonlyMap<number, GDAward> {
    return (this.data as UIActivitySignItemData).data.rewards;
  }

  protected get state(): EMRewardState {
    return this.game.playerActivityManager.getSignInRewardState(this.data as UIActivitySignItemData);
  }

  override dataChanged() {
    this.labDay.string = StringUtil.stringFormat(UIText.activity_day, this.day);
    const [reward] = this.rewards.values();
    this.showReward(reward);
    this.scope.follow(
      () => this.state,
      (state) => {
        this.objMask.active = state === EMRewardState.GetRewardSucc;
        this.bg_canget.active = state === EMRewardState.CanGetReward;
        this.bg_nocanget.active = !this.bg_canget.active;
      },
    );
  }

  private showReward(reward: GDAward | undefined) {
    const { game, itemIcon, labName, objMountTips } = this;
    const isMount = !!reward && !!game.staticConfig.getMountsConfigById(reward.templateId);
    itemIcon.node.active = !!reward && !isMount;
    objMountTips.active = isMount;
    labName.string = reward ? getItemRow(game, reward.templateId).name : '';
    if (isMount) this.showMount(reward.templateId);
    else if (reward) itemIcon.setData(game, new ItemIconInfoEx(game, reward.templateId, reward.count));
  }

  private async showMount(templateId: number) {
    this.mount ??= this.game.itemIconTemplateManager.addMountIcon(this.objMountParent, 0.8);
    // The page may close before the mount has come.
    const mount = await this.mount.catch(() => null);
    if (mount?.isValid) mount.setData(this.game, templateId);
  }

  showMountTips() {
    const { game, objMountTips } = this;
    const [{ templateId }] = this.rewards.values();
    game.guiManager.showItemTips(new ItemIconInfoEx(game, templateId, 1), getWorldPositionTop(objMountTips));
  }
}
