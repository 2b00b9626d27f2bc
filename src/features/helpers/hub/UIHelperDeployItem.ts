import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Sprite } from '../../../engine';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIHelperDeployItemPlayerItem } from './UIHelperDeployItemPlayerItem';

/** A post: its three places, and what the skills of those who stand there do. */
export class UIHelperDeployItem extends UIItemTemplate.with({
  imgPost: Sprite,
  labName: Label,
  places: [UIHelperDeployItemPlayerItem],
  /** What works there now. */
  lines: UIItemsEx,
  /** Why nothing does. */
  labNoLines: Label,
}) {
  declare data: Row<'AideDeployment'>;

  override dataChanged() {
    const { data, game, scope } = this;
    this.imgPost.image = `helper_post_${data.id}`;
    this.labName.string = data.name;
    for (const [index, place] of this.places.entries()) {
      place.updateItem(game, { data, index, value: data.areas[index] });
    }
    const isHeld = () => data.areas.some((_, index) => game.helperManager.getDeployData(data.id, index));
    const useful = game.staticConfig.AideSkillConfigList.filter(({ scope }) => scope === data.id);
    const names = useful
      .map(({ name }) => StringUtil.stringFormat(UIText.HelperManager_named, name))
      .join(UIText.HelperManager_between);
    scope.bind(this.labNoLines, 'string', () =>
      isHeld() ? UIText.UIHelperDeploy_useless : StringUtil.stringFormat(UIText.UIHelperDeploy_none, names),
    );
    scope.follow(
      () => game.helperManager.getDeployItemStringList(data.id),
      (lines) => {
        this.lines.setDataNoDestoryItems(game, lines);
        this.labNoLines.node.active = lines.length === 0;
      },
    );
  }
}
