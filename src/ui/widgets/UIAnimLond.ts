import { Component, type Label } from '../../engine';

/** Shows texts in turn, one every half second; once hidden, it rests for good. */
export class UIAnimLond extends Component {
  lab!: Label;
  changeLabArr = ['游戏加载中.', '游戏加载中..', '游戏加载中...'];
  private index = 0;

  override onLoad() {
    this.schedule(this.next, 0.5, Number.POSITIVE_INFINITY, 0.01);
  }

  override onDisable() {
    this.stopAni();
  }

  stopAni() {
    this.unschedule(this.next);
  }

  private readonly next = () => {
    this.lab.string = this.changeLabArr[this.index++ % this.changeLabArr.length];
  };
}
