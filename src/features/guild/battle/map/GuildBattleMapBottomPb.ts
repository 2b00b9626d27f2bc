import { ref } from '@vue/reactivity';
import { Label, ProgressBar, Scope, Sprite } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { View } from '../../../../ui/View';
import { GBMapBottomPbState as Work } from '../GBMapBottomPbState';
import type { Progress } from '../Progress';
import { campColour, fillingOf } from './campLook';
import { leftTime } from './leftTime';

const pbBgImgBg: Record<Work, string> = {
  [Work.none]: '',
  [Work.explore]: 'gvg_map_search',
  [Work.collect]: 'gvg_map_gather',
  [Work.beDestory]: 'gvg_map_attack',
  [Work.repair]: 'gvg_map_repair',
  [Work.attackProtect]: 'gvg_map_attack',
};

type Shown = Pick<Progress<Work>, 'camp' | 'lastTime' | 'state' | 'totalTime'>;

/** How far the work on the selected ground is: a sign that fills up, and a bar with the time that is left. */
export class GuildBattleMapBottomPb extends View.with({
  imgIconPbSwitch: Sprite,
  imgIconBar: Sprite,
  timePb: ProgressBar,
  imgTimeBar: Sprite,
  labTime: Label,
}) {
  private readonly scope = new Scope(this);
  private readonly left = ref(0);

  /** Ms that are left. */
  get lastTime() {
    return this.left.value;
  }

  set lastTime(left: number) {
    this.left.value = left;
  }

  setData(game: GameApplication, { camp, lastTime, state, totalTime }: Shown) {
    this.scope.dispose();
    this.lastTime = lastTime;
    this.imgTimeBar.image = fillingOf(camp);
    this.imgIconBar.color = campColour(game, camp);
    this.imgIconPbSwitch.image = `${pbBgImgBg[state]}_bg`;
    this.imgIconBar.image = `${pbBgImgBg[state]}_mask`;
    this.imgIconBar.fillType = 'vertical';
    this.scope.follow(
      () => this.lastTime,
      (left) => {
        const part = totalTime > 0 ? Math.min(1, Math.max(0, 1 - left / totalTime)) : 0;
        this.imgIconBar.fillRange = this.timePb.progress = part;
        this.labTime.string = leftTime(left);
      },
    );
  }

  dispose() {
    this.scope.dispose();
  }

  override onDestroy() {
    this.dispose();
  }
}
