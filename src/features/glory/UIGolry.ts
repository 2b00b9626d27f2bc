import type { AttributeItemData } from '../../app/AttributeItemData';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIAttributeItem } from '../../items/attributes/UIAttributeItem';
import { showPicture } from '../../items/icons/showPicture';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { playOnce } from '../../ui/helpers/playOnce';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

/** The knight's handbook: tasks that make the player stronger, and raise his rank. */
export class UIGolry extends Panel.with({
  /** The crest of his rank. */
  quality: Sprite,
  labRank: Label,
  labLevel: Label,

  /** While there is a next level: its tasks, and what it adds. */
  objPanel: Node,
  stateUIItemsEx: UIItemsEx,
  UIItemsEx,
  upUIAttributeItem: UIAttributeItem,
  addProUIAttributeItem: UIAttributeItem,
  btnUp: Button,
  /** In its place while tasks are left: it tells so. */
  btnUpGray: Button,
  /** In their place when the handbook is complete. */
  objMax: Node,

  /** All that his glory has added. */
  proUIItemsEx: UIItemsEx,
}) {
  override closesOutside = true;
  override goesOn = true;

  override onShow({ gloryManager }: GameApplication) {
    const { scope } = this;
    scope.follow(
      () => gloryManager.info?.level ?? 0,
      (level, before) => this.showLevel(level, before !== undefined),
    );
    scope.follow(
      () => gloryManager.tasks.map(({ taskId }) => taskId),
      () => this.showTasks(),
    );
    scope.follow(
      () => gloryManager.listAttributes(gloryManager.info?.attributes ?? new Map()),
      (attributes) => this.showNext(attributes),
    );
    scope.follow(
      () => gloryManager.listAttributes(gloryManager.info?.gloryAttributes ?? new Map()),
      (attributes) => this.proUIItemsEx.setData(this.game, attributes),
    );
    scope.bind(this.btnUp.node, 'active', () => gloryManager.canRise);
    scope.bind(this.btnUpGray.node, 'active', () => !gloryManager.canRise);
  }

  private showLevel(level: number, hasRisen: boolean) {
    const { game, quality } = this;
    const { title = 0, desc = '' } = game.gloryManager.info ?? {};
    const rank = `glory_rank_${title}`;
    // The server may have ranks beyond those that are drawn here; it names them itself.
    const isKnown = title === 0 || game.languageManager.hasText(rank);
    showPicture(game, quality, isKnown ? rank : '');
    if (title === 0) this.labRank.string = UIText.UIGolry_noRank;
    else this.labRank.string = isKnown ? game.languageManager.getText(rank) : desc;
    this.labLevel.string = StringUtil.stringFormat(UIText.UIGolry_level, level);
    if (!hasRisen) return;
    game.soundManager.palySound('glory_rise');
    playOnce(quality.node, 'effect/glory_spark', { scale: 2 });
  }

  private showTasks() {
    const { game } = this;
    const { tasks } = game.gloryManager;
    this.objPanel.active = tasks.length > 0;
    this.objMax.active = tasks.length === 0;
    this.stateUIItemsEx.setData(game, tasks);
    this.UIItemsEx.setData(game, tasks);
  }

  /** What rising adds. */
  private showNext([first, second]: AttributeItemData[]) {
    const { game } = this;
    this.upUIAttributeItem.node.active = !!first;
    this.addProUIAttributeItem.node.active = !!second;
    if (first) this.upUIAttributeItem.updateItem(game, first);
    if (second) this.addProUIAttributeItem.updateItem(game, second);
  }

  async onBtnUpClick() {
    await this.game.gloryManager.info!.requestUpgrade();
  }

  onBtnUpGrayClick() {
    this.game.guiTipsManager.showTips('UIGolry_notYet');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('骑士手册'));
  }
}
