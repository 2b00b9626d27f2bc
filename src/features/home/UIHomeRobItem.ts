import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GDHomePreview, GDResourcePreview } from '../../generated/records';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { showPlayer } from '../profile/showPlayer';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';

const SHOWN = 3;

/** Somebody's home from outside: what lies there, and the way in. */
export class UIHomeRobItem extends UIItemTemplate.with({
  UIPlayerIcon,
  labPlayerName: Label,
  labHomeLevel: Label,
  resources: UIItemsEx,
}) {
  declare data: GDHomePreview;

  private get owner() {
    return this.game.tesselManager.getEntity(this.data.userInfo);
  }

  override dataChanged() {
    const { data, game, scope } = this;
    showPlayer(this, () => data.userInfo, { icon: this.UIPlayerIcon, name: this.labPlayerName });
    scope.bind(this.labHomeLevel, 'string', () => StringUtil.stringFormat(UIText.UIHomeRob_homeLevel, data.level));
    scope.follow(
      () => this.best,
      (resources) => this.resources.setDataNoDestoryItems(game, resources),
    );
  }

  /** The finest of what lies there, as much as a glance takes in. */
  private get best() {
    const levelOf = ({ templateId }: GDResourcePreview) =>
      this.game.staticConfig.getHomeResourceConfigById(templateId)?.level ?? 0;
    return [...this.data.resources.values()].sort((a, b) => levelOf(b) - levelOf(a)).slice(0, SHOWN);
  }

  onBtnGoClick() {
    if (this.owner) return this.game.homeManager.visit(this.owner.id, this);
  }
}
