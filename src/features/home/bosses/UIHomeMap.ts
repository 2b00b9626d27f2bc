import { ref } from '@vue/reactivity';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { GDBattleReport } from '../../../generated/records';
import { playOnce } from '../../../ui/helpers/playOnce';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { EMBattleType } from '../../battles/EMBattleType';
import { UIBattleNewPanelShowData } from '../../battles/UIBattleNewPanelShowData';
import { RoleMountIcon } from '../../mounts/RoleMountIcon';
import type { HomeBossStage } from './UIHomeMapItem';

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
  override depth = IPanelDepth.PanelOne;

  /** The last boss beaten, as far as the player has seen it. */
  private readonly progress = ref(0);
  private readonly isFighting = ref(false);

  override onShow(game: GameApplication) {
    const { homeManager, staticConfig } = game;
    const { isFighting, progress, scope } = this;
    const stages = staticConfig.HomeBossConfigList;
    const beaten = () => homeManager.getPlayerHome()?.bossProgress ?? 0;
    scope.follow(
      () => (isFighting.value ? progress.value : beaten()),
      (id) => {
        progress.value = id;
      },
    );

    const fight = () => this.fight();
    this.UIItemsEx.setData(
      game,
      stages.map((data): HomeBossStage => ({ data, progress, fight })),
    );

    scope.bind(this.labBeaten, 'string', () =>
      StringUtil.stringFormat(UIText.UIHomeMap_beaten, progress.value, stages.length),
    );
    scope.follow(
      () => stages.find(({ id }) => id === progress.value + 1) ?? null,
      (next, before) => {
        const monster = next && staticConfig.getMonsterConfigById(next.monsterId);
        this.boss.active = !!monster;
        this.treasure.active = !monster;
        this.labBoss.string = monster?.name ?? UIText.UIHomeMap_allBeaten;
        if (monster) this.figure.setDialMonsterData(game, monster);
        if (before !== undefined) this.comeForward(monster ? this.boss : this.treasure);
      },
    );
  }

  /** The last boss is beaten, and this is what he has kept from sight. */
  private comeForward(node: Node) {
    this.game.soundManager.palySound('home_won');
    playOnce(node, 'effect/home_glitter', { y: 80 });
    node.setScale(0.4);
    tween(node).to(0.5, { scale: 1 }, 'backOut').start();
  }

  /** Fights the next boss. The lair doesn't tell how it went before the player has seen it. */
  private async fight() {
    const { guiManager, homeManager } = this.game;
    const letGo = () => {
      this.isFighting.value = false;
    };
    this.isFighting.value = true;
    // The button rests until the fight covers it.
    const shown = await send(async () => {
      const answer = await homeManager.getPlayerHome()?.requestAttackHomeBoss(true);
      if (!answer) return null;
      const report = answer.report ?? new GDBattleReport();
      const data = new UIBattleNewPanelShowData(null, EMBattleType.Boos, report, false, answer.awards);
      return guiManager.pushPanel('UIBattleNewPanel', { data, closedFunc: letGo });
    });
    if (!shown) letGo();
  }
}
