import { Label, Node, PageView } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { UIPetGuideItem } from './UIPetGuideItem';

/** A page's number: of the one on show, and of the others. */
const CHOSEN = { color: '#ffe3b4', fontSize: 24 };
const OTHER = { color: '#a03700', fontSize: 20 };

/** Explains the pets, a picture and a few words on each page. */
export class UIPetGuide extends Panel.with({
  list: PageView,
  /** The template of a page. */
  objItem: Node,
  leftSwitch: ContentSwitch,
  rightSwitch: ContentSwitch,
  /** The numbers of the pages, and what lies behind them. */
  baseSwitch: [ContentSwitch],
  baseCount: [Label],
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  /** Where the tutorial's hand was: it goes on when the pages have been read. */
  private guideId = 0;

  override onShow(game: GameApplication) {
    this.guideId = game.guideManager.guideData.value?.id ?? 0;
    const rows = game.helpManager.getHelpConfs('宠物');
    const { width, y } = this.objItem;
    this.list.content.width = rows.length * width;
    for (const [index, row] of rows.entries()) {
      const page = this.list.content.addChild(this.objItem.clone());
      page.setPosition((index + 0.5) * width, y);
      page.getComponent(UIPetGuideItem)!.setData(game, row.name, row.desc);
    }
    this.objItem.destroy();
    this.list.node.on('pageturned', this.updateBtnStatu, this);
    this.updateBtnStatu();
  }

  private updateBtnStatu() {
    const { currentPage, pages } = this.list;
    this.leftSwitch.setName(currentPage === 0 ? 'end' : 'btnPre');
    this.rightSwitch.setName(currentPage >= pages.length - 1 ? 'end' : 'btnNext');
    for (const [index, ground] of this.baseSwitch.entries()) {
      const isChosen = index === currentPage;
      ground.setName(isChosen ? 'xz' : 'wxz');
      Object.assign(this.baseCount[index], isChosen ? CHOSEN : OTHER);
    }
  }

  onClickPre() {
    this.list.scrollToPage(this.list.currentPage - 1);
  }

  onClickNext() {
    this.list.scrollToPage(this.list.currentPage + 1);
  }

  /** Only his own closing counts: who was thrown out hasn't read it. */
  override onBtnClosedClick() {
    this.game.petManager.knowsBoard.value = true;
    super.onBtnClosedClick();
    if (this.guideId) this.game.guideManager.startGuide(this.guideId);
  }
}
