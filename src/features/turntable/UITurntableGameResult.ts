import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

interface Result {
  win: boolean;
  key: string;
  award: ReadonlyMap<number, GDAward>;
}

/** How a fight of the team went, after its replay. */
export class UITurntableGameResult extends Panel.with({
  labTitle: Label,
  objWin: Node,
  objLose: Node,
  labContent: Label,
  objAwards: Node,
  awards: UIItemsEx,
}) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { win, award }: Result) {
    const { UITurntable_won, UITurntable_wonText, UITurntable_lost, UITurntable_lostText } = UIText;
    this.labTitle.string = win ? UITurntable_won : UITurntable_lost;
    this.labContent.string = win ? UITurntable_wonText : UITurntable_lostText;
    this.objWin.active = win;
    this.objLose.active = !win;
    this.objAwards.active = award.size > 0;
    this.awards.setData(game, [...award.values()]);
    game.soundManager.palySound(win ? 'win' : 'lose');
  }
}
