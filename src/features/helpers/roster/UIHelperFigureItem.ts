import { Label, Node, type Point, Skeleton } from '../../../engine';
import type { GDAcctAideWorker } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { HelperFigureIcon } from './HelperFigureIcon';

/** His plate has room for so many letters. */
const NAME = 3;

export interface UIHelperFigureItemData {
  /** None leaves the place empty. */
  gdAcctAideWorker: GDAcctAideWorker | null;
  /** False: he stands quite still. */
  playerSp?: boolean;
  /** With a ground behind him. */
  isShowBgData?: boolean;
  /** Where he stands, if not where the layout has put him. */
  pos?: Point | null;
  /** Called when he is tapped. */
  callback?: (helper: GDAcctAideWorker) => void;
  /** False leaves the place empty too. */
  isShowHelper?: boolean;
}

/** A helper as he stands there, with his name and his level; or an empty place. */
export class UIHelperFigureItem extends UIItemTemplate.with({
  box_helper: Node,
  box_leisure: Node,
  box_barringSp: Node,
  lab_playerName: Label,
  lab_helperlevel: Label,
  helperFigureIcon: HelperFigureIcon,
}) {
  declare data: UIHelperFigureItemData;
  private isShowingOff = false;

  override dataChanged() {
    const { game, scope } = this;
    const { gdAcctAideWorker: helper, playerSp = true, isShowBgData = false, pos, isShowHelper = true } = this.data;
    const shown = isShowHelper ? helper : null;
    this.box_helper.active = shown !== null;
    this.box_leisure.active = shown === null;
    if (!shown) return;
    this.box_barringSp.active = isShowBgData;
    if (pos) this.node.setPosition(pos.x, pos.y);
    scope.bind(this.lab_playerName, 'string', () => game.playerManager.getPlayerName(shown.accNickName, NAME));
    scope.bind(this.lab_helperlevel, 'string', () => String(shown.level));
    this.helperFigureIcon.setHelper(game, shown);
    this.sp_helper.timeScale = playerSp ? 1 : 0;
    this.stand();
  }

  private get sp_helper() {
    return this.helperFigureIcon.getComponent(Skeleton)!;
  }

  private stand() {
    this.sp_helper.play('stand', true);
  }

  /** Where a tap leads nowhere, he shows what he can do. */
  async onBtnClickPlayerClick() {
    const { callback, gdAcctAideWorker: helper } = this.data;
    if (!helper) return;
    if (callback) return callback(helper);
    if (this.isShowingOff) return;
    this.isShowingOff = true;
    await this.sp_helper.play('attack');
    this.isShowingOff = false;
    if (this.isValid) this.stand();
  }
}
