import { getMonsterConfigName } from '../../../app/configTexts';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { RoleMountIcon } from '../../mounts/RoleMountIcon';

/** The bosses around the home, one after the other. Whose turn it is stands in the lair. */
export class UIHomeMap extends Panel.with({
  UIItemsEx: UIListView,
  boss: Node,
  figure: RoleMountIcon,
  labBoss: Label,
  labBeaten: Label,
  /** Nobody is left: what they have kept there. */
  treasure: Node,
}) {
  override showMask = true;
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { homeManager, staticConfig } = game;
    const stages = staticConfig.HomeBossConfigList;
    const progress = () => homeManager.getPlayerHome()?.bossProgress ?? 0;
    const list = this.UIItemsEx;
    list.setData(game, stages);
    // The last boss beaten comes first, the next one below it.
    const last = stages.findIndex(({ id }) => id === progress());
    if (last > 0) list.scrollView.scrollToOffset(0, last * (list.itemHeight + list.spacing));

    this.scope.bind(this.labBeaten, 'string', () =>
      StringUtil.stringFormat(UIText.UIHomeMap_beaten, progress(), stages.length),
    );
    this.scope.watch(
      () => stages.find(({ id }) => id === progress() + 1) ?? null,
      (next) => {
        const monster = next && staticConfig.getMonsterConfigById(next.monsterId);
        this.boss.active = !!monster;
        this.treasure.active = !monster;
        this.labBoss.string = monster ? getMonsterConfigName(game, monster) : UIText.UIHomeMap_allBeaten;
        if (monster) this.figure.setDialMonsterData(game, monster);
      },
      { immediate: true },
    );
  }
}
