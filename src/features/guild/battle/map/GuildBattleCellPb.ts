import { Label, ProgressBar, Sprite } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import type { EMGuildBattleCampType } from '../../../../generated/records';
import { View } from '../../../../ui/View';
import type { GBMapCellPbState } from '../GBMapCellPbState';
import { fillingOf } from './campLook';
import { leftTime } from './leftTime';

interface CellProgress {
  camp: EMGuildBattleCampType;
  state: GBMapCellPbState;
  /** Both in ms. */
  totalTime: number;
  lastTime: number;
}

/** How far the work at a ground is, in the colour of whose it is. */
export class GuildBattleCellPb extends View.with({ pb: ProgressBar, bar: Sprite, labTime: Label }) {
  private totalTime = 0;

  setData(_game: GameApplication, { camp, lastTime, totalTime }: CellProgress) {
    this.bar.image = fillingOf(camp);
    this.totalTime = totalTime;
    this.lastTime = lastTime;
  }

  /** Ms that are left. */
  set lastTime(left: number) {
    this.pb.progress = 1 - left / this.totalTime;
    this.labTime.string = leftTime(left);
  }
}
