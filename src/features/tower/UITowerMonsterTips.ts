import { AttributeItemData } from '../../app/AttributeItemData';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMPropertyType as Type } from '../../items/enums';
import { rewardItems } from '../../items/rewards/rewardItems';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { RoleMountIcon } from '../mounts/RoleMountIcon';

/** How strong a floor's monster is, and what beating it brings. */
export class UITowerMonsterTips extends Panel.with({
  figure: RoleMountIcon,
  labName: Label,
  labFloor: Label,
  attributes: UIItemsEx,
  rewards: UIItemsEx,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { towerId, monsterId }: { towerId: number; monsterId: number }) {
    const { staticConfig, towerManager } = game;
    this.labFloor.string = towerManager.getLayerName(towerId);
    const floor = staticConfig.getTowerConfigById(towerId);
    this.rewards.setData(game, rewardItems(floor?.reward, floor?.rewardCount));
    const monster = staticConfig.getMonsterConfigById(monsterId);
    if (!monster) return;
    this.figure.setDialMonsterData(game, monster);
    this.labName.string = monster.name;
    const { hp, atk, def, speed } = monster;
    const values = [
      [Type.Hp, hp],
      [Type.Atk, atk],
      [Type.Def, def],
      [Type.Speed, speed],
    ];
    this.attributes.setData(
      game,
      values.map(([type, value]) => new AttributeItemData(type, value)),
    );
  }
}
