import { reactive } from '@vue/reactivity';
import type { Row } from '../../app/data';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIPopListCtr } from '../../ui/lists/UIPopListCtr';
import { Panel } from '../../ui/Panel';
import { EMTitleStatusType } from './EMTitleStatusType';
import { EMUITitleShowType as ShowType } from './EMUITitleShowType';
import { UITitleItemInfo } from './UITitleItemInfo';

/** All titles: those that the player has, and how he gets the others. */
export class UITitle extends Panel.with({
  UITitleItemInfo,
  btnWear: Button,
  objWearSucc: Node,
  /** How he gets the chosen one. */
  labNoCanWearDesc: Label,
  labCount: Label,
  /** Which ones are listed. */
  UIPopListCtr,
  titleUIItemsEx: UIItemsEx,
}) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { titleManager } = game;
    titleManager.clientSaveIdsMap.value = reactive(titleManager.getSaveMap());
    this.showCount();
    this.showChosen();
    this.showList();
  }

  /** He has seen what he has now. */
  override onHide() {
    this.game.titleManager.saveData();
  }

  private showCount() {
    const { staticConfig, titleManager } = this.game;
    this.scope.bind(this.labCount, 'string', () => {
      const held = titleManager.getShengXiaoTitleIds().length;
      return `${UIText.UITitle_text_curHaveTitle}${UIText.colon}${held}/${staticConfig.TitleConfigList.length}`;
    });
  }

  // ---- The chosen title

  private get chosen() {
    const { staticConfig, titleManager } = this.game;
    return staticConfig.getTitleConfigById(titleManager.selectTitleConfigId.value);
  }

  private showChosen() {
    const { game, scope } = this;
    const { titleManager } = game;
    // What he puts on is looked at.
    scope.follow(
      () => titleManager.wearTitleItem()?.templateId ?? 0,
      (titleId) => {
        titleManager.selectTitleConfigId.value = titleId;
      },
    );
    scope.follow(
      () => titleManager.selectTitleConfigId.value,
      (titleId) => {
        this.UITitleItemInfo.updateItem(game, titleId);
      },
    );
    scope.bind(this.labNoCanWearDesc, 'string', () => this.chosen?.desc ?? UIText.UITitle_choose);
    const getStatus = () => (this.chosen ? titleManager.getStatus(this.chosen) : EMTitleStatusType.NoHave);
    scope.bind(this.btnWear.node, 'active', () => getStatus() === EMTitleStatusType.CanWear);
    scope.bind(this.objWearSucc, 'active', () => getStatus() === EMTitleStatusType.WearSucc);
    scope.bind(this.labNoCanWearDesc.node, 'active', () => getStatus() === EMTitleStatusType.NoHave);
  }

  async onBtnWearClick() {
    const { guiTipsManager, rootModel, titleManager } = this.game;
    const title = rootModel.getGDItemByItemId(titleManager.selectTitleConfigId.value)!;
    await rootModel.player!.requestWearEquip(title.id);
    guiTipsManager.showTips('wearSucc');
  }

  // ---- The list

  private showList() {
    const { game, scope } = this;
    const { showBtnType } = game.titleManager;
    const names = new Map([
      [ShowType.ShowAllTitle, UIText.UITitle_all],
      [ShowType.ShowHaveTitle, UIText.UITitle_have],
      [ShowType.ShowNoHaveTitle, UIText.UITitle_notHave],
    ]);
    this.UIPopListCtr.setData(game, names, ShowType.ShowAllTitle, (type) => {
      showBtnType.value = type;
    });
    // Titles come and end while he looks.
    scope.follow(
      () => [showBtnType.value, ...this.listed.map(({ id }) => id)],
      ([type], before) => {
        const { listed } = this;
        this.titleUIItemsEx.setData(game, listed);
        if (before === undefined) return;
        const isOtherList = type !== before[0];
        if (isOtherList || !listed.some(({ id }) => id === this.chosen?.id)) this.chooseFirst(listed);
      },
    );
  }

  private get listed(): Row<'Title'>[] {
    const { staticConfig, titleManager } = this.game;
    const type = titleManager.showBtnType.value;
    if (type === ShowType.ShowAllTitle) return [...staticConfig.TitleConfigList];
    return staticConfig.TitleConfigList.filter(
      (row) => (titleManager.getStatus(row) !== EMTitleStatusType.NoHave) === (type === ShowType.ShowHaveTitle),
    );
  }

  private chooseFirst(listed: Row<'Title'>[]) {
    const { titleManager } = this.game;
    titleManager.selectTitleConfigId.value = listed[0]?.id ?? titleManager.wearTitleItem()?.templateId ?? 0;
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('称号'));
  }
}
