import { levelText } from '../../app/amounts';
import { StringDefine } from '../../app/StringDefine';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, ProgressBar, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDMythicMapTile } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { showPicture } from '../../items/icons/showPicture';
import { getItemRow } from '../../items/itemRows';
import { playOnce } from '../../ui/helpers/playOnce';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { mythicEffect } from './mythicTexts';
import { UIMythicSecondConfirmLevelUp } from './UIMythicSecondConfirmLevelUp';
import { UIMythicSecondProItem } from './UIMythicSecondProItem';

/** One mythic of the board: what it does, and what it takes to raise it. */
export class UIMythicSecond extends Panel.with({
  itemQualiy: Sprite,
  itemIcon: Sprite,
  itenName: Label,
  itemLevel: Label,
  labSuiPian: Label,
  progress: ProgressBar,
  curProScript: UIMythicSecondProItem,
  /** The next level, if there is one. */
  objNext: Node,
  nexpProScript: UIMythicSecondProItem,
  btnLevelUp: Button,
  btnLevelUpLable: Label,
  // Beside it: not activated yet, can be worn, or is worn.
  objAsleep: Node,
  btnWear: Button,
  objWearSucc: Node,
  objMaxLevel: Node,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  private itemId = 0;

  // ---- What it shows

  override onShow(game: GameApplication, { data }: { data: Pick<GDMythicMapTile, 'itemId'> }) {
    const { itemId } = data;
    this.itemId = itemId;
    const row = getItemRow(game, itemId);
    showPicture(game, this.itemIcon, row.icon, row.resBundle);
    showPicture(game, this.itemQualiy, StringDefine.Quality_ResName + row.quality);
    this.itenName.string = row.name;
    this.showButtons();
    this.showLevel();
  }

  private showButtons() {
    const { itemId, scope } = this;
    const { mythicsManager } = this.game;
    const buttons = () => mythicsManager.showBtns(itemId);
    scope.bind(this.objAsleep, 'active', () => mythicsManager.getLevel(itemId) === 0);
    scope.bind(this.btnWear.node, 'active', () => buttons().showBtnWear);
    scope.bind(this.objWearSucc, 'active', () => buttons().showWearSucc);
    scope.bind(this.btnLevelUp.node, 'active', () => buttons().showBtnLevel);
    scope.bind(this.objMaxLevel, 'active', () => mythicsManager.isMaxLevel(itemId));
    scope.bind(this.btnLevelUpLable, 'string', () =>
      mythicsManager.getLevel(itemId) > 0 ? UIText.levelUp : UIText.jihuo,
    );
  }

  private showLevel() {
    const { game, itemId, scope } = this;
    const { mythicsManager } = game;
    const fragments = () => mythicsManager.getPropress(itemId)!;
    scope.bind(this.labSuiPian, 'string', () => {
      const { curPropress, maxPropress } = fragments();
      return `${UIText.suipian}${UIText.colon}${curPropress}/${maxPropress}`;
    });
    scope.bind(this.progress, 'progress', () => Math.min(1, fragments().curPropress / fragments().maxPropress));
    scope.follow(
      () => mythicsManager.getLevel(itemId),
      (level, before) => {
        this.itemLevel.string = levelText(level);
        this.curProScript.setData(mythicEffect(game, itemId, level));
        const next = mythicEffect(game, itemId, level + 1);
        this.objNext.active = next !== '';
        this.nexpProScript.setData(next);
        if (before !== undefined) this.celebrate();
      },
    );
  }

  private celebrate() {
    this.game.soundManager.palySound('mythic_levelUp');
    playOnce(this.itemIcon.node, 'effect/mythic_burst');
  }

  // ---- Its buttons

  onBtnLevelUpClick() {
    return this.levelUp();
  }

  private async levelUp() {
    const { game, itemId } = this;
    const { curPropress, maxPropress } = game.mythicsManager.getPropress(itemId)!;
    if (curPropress < maxPropress && !(await this.askForFragments(maxPropress - curPropress))) return;
    const response = await send(() => {
      const { rootModel } = game;
      return rootModel.player!.requestUpgradeMythic(rootModel.getGDItemByItemId(itemId)!.id);
    });
    if (response) game.guiTipsManager.showTips('levelUpSucc');
  }

  /** Whether universal fragments shall make up for so many missing ones. */
  private async askForFragments(count: number): Promise<boolean> {
    const { guiManager, guiTipsManager, rootModel } = this.game;
    if (!rootModel.IsEnough(EMValueItemId.MythicUniversalFragment, count)) {
      guiTipsManager.showTips('itemNotEnough');
      return false;
    }
    let isAgreed = false;
    const confirmCallback = () => {
      isAgreed = true;
    };
    const dialog = await guiManager.pushPanel(UIMythicSecondConfirmLevelUp, { count, confirmCallback });
    await dialog?.closed.promise;
    return isAgreed && this.isValid;
  }

  async onBtnWearClick() {
    const { guiTipsManager, rootModel } = this.game;
    await rootModel.player!.requestWearEquip(rootModel.getGDItemByItemId(this.itemId)!.id);
    guiTipsManager.showTips('wearMythicSucc');
    if (this.isValid) this.onBtnClosedClick();
  }
}
