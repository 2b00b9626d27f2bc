import { Label, Node, ScrollView, stopTweens, tween } from '../../../engine';
import { ScrollViewArrowVertical } from '../../../ui/lists/ScrollViewArrowVertical';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { boardOf } from '../boardOf';
import type { UITradeBaseData } from '../TradeBaseType';

/** Where the notice hangs while nobody sees it. */
const ASIDE = 460;
const SLIDE_TIME = 0.4;

/** What the parrot has heard: a rumour about the next boat's prices, and what has become of the last one. */
export class UITradeGameYaoYan extends UIItemTemplate.with({
  objPanel: Node,
  anim: Node,
  labYaoYan: Label,
  labYaoYanTitle: Node,
  labNews: Label,
  labNewsTitle: Node,
  scrollView: ScrollView,
  /** There is more above, and below. */
  objUp: Node,
  objDown: Node,
}) {
  /** `flag`: it slides in. */
  declare data: UITradeBaseData & { flag: boolean };

  override onLoad() {
    const { labYaoYanTitle, objDown, objUp, scrollView } = this;
    new ScrollViewArrowVertical().initWithScrollView(scrollView, labYaoYanTitle, objUp, objDown);
  }

  override dataChanged() {
    const board = boardOf(this.game, this.data.type);
    if (!this.data.flag) this.show(false);
    this.scope.follow(
      () => board.getYaoYanAndNews2(),
      (told, before) => {
        if (!told) return;
        if (before) this.change();
        else if (before === '' || this.data.flag) this.show(true);
      },
    );
  }

  /** It slides away, and hears nothing more until it is shown again. */
  hide() {
    this.scope.dispose();
    this.slideTo(ASIDE);
  }

  private show(isSliding: boolean) {
    const told = boardOf(this.game, this.data.type).getYaoYanAndNews();
    this.objPanel.active = told !== null;
    if (!told) return;
    this.labYaoYan.string = told.yaoyan;
    this.labNews.string = told.news;
    for (const node of [this.labYaoYan.node, this.labYaoYanTitle]) node.active = told.yaoyan !== '';
    for (const node of [this.labNews.node, this.labNewsTitle]) node.active = told.news !== '';
    this.scrollView.scrollToOffset(0, 0);
    stopTweens(this.anim);
    this.anim.x = isSliding ? ASIDE : 0;
    if (isSliding) this.slideTo(0);
  }

  /** What hangs there slides away before the new one comes. */
  private change() {
    stopTweens(this.anim);
    tween(this.anim)
      .to(SLIDE_TIME, { x: ASIDE }, 'quadOut')
      .call(() => this.show(true))
      .start();
  }

  private slideTo(x: number) {
    stopTweens(this.anim);
    tween(this.anim).to(SLIDE_TIME, { x }, 'quadOut').start();
  }
}
