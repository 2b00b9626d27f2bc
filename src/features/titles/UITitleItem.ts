import type { Row } from '../../app/data';
import { Button, Label, Node, Sprite } from '../../engine';
import { showPicture } from '../../items/icons/showPicture';
import { getItemRow } from '../../items/itemRows';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UITools } from '../../ui/UITools';
import { EMTitleStatusType } from './EMTitleStatusType';

/** A title in the list of all. */
export class UITitleItem extends UIItemTemplate.with({
  btn: Button,
  titleQuality: Sprite,
  labTitleName: Label,
  /** He has it, he wears it, or neither. */
  objCanWearSucc: Node,
  objWearSucc: Node,
  objNoHave: Node,
  objSelect: Node,
  /** New, prolonged or over since he last looked. */
  obj_Red: Node,
}) {
  declare data: Row<'Title'>;

  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    const { data, game, scope } = this;
    const { titleManager } = game;
    const item = getItemRow(game, data.id);
    showPicture(game, this.titleQuality, `title_quality_${item.quality}`);
    this.labTitleName.string = item.name;
    scope.bind(this.objSelect, 'active', () => titleManager.selectTitleConfigId.value === data.id);
    scope.bind(this.obj_Red, 'active', () => this.isNews);
    scope.follow(
      () => titleManager.getStatus(data),
      (status) => {
        const isHeld = status !== EMTitleStatusType.NoHave;
        this.titleQuality.gray = !isHeld;
        this.labTitleName.node.opacity = isHeld ? 255 : 170;
        this.objNoHave.active = !isHeld;
        this.objCanWearSucc.active = status === EMTitleStatusType.CanWear;
        this.objWearSucc.active = status === EMTitleStatusType.WearSucc;
      },
    );
  }

  private get seen() {
    return this.game.titleManager.clientSaveIdsMap.value;
  }

  /** Its end as it is now; null: he doesn't have it. */
  private get endTime() {
    const { rootModel, titleManager } = this.game;
    if (titleManager.getStatus(this.data) === EMTitleStatusType.NoHave) return null;
    return rootModel.getGDItemByItemId(this.data.id)?.titleInfo?.activateEndTime ?? 0;
  }

  private get isNews() {
    return (this.seen.get(this.data.id)?.endTime ?? null) !== this.endTime;
  }

  onBtnClick() {
    const { endTime, seen } = this;
    const { id: titleId } = this.data;
    if (endTime === null) seen.delete(titleId);
    else seen.set(titleId, { titleId, endTime });
    this.game.titleManager.selectTitleConfigId.value = titleId;
  }
}
