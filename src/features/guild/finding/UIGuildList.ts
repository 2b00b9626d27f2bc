import { EditBox } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { read } from '../../../ui/helpers/send';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** For players without a guild: finds one, or leads to founding one. */
export class UIGuildList extends Panel.with({ input: EditBox, UIItemsEx }) {
  /** How often guilds were asked for, and which time has brought those that are shown: no older answer replaces them. */
  private asked = 0;
  private shown = 0;

  override onShow({ guildManager }: GameApplication) {
    this.scope.watch(
      () => guildManager.isHaveUnion(),
      (isMember) => {
        if (!isMember) return;
        this.onBtnClosedClick();
        guildManager.openUIGuildHave();
      },
    );
    this.search('');
  }

  /** Gives whether there are such guilds. Without any, those that are shown stay. */
  private async search(text: string) {
    const { game } = this;
    const search = ++this.asked;
    const response = await read(() => game.rootModel.player!.requestSearchGuild(text));
    if (!response || !this.isValid || search < this.shown) return;
    const guilds = game.tesselManager.getEntities(response.guilds.values());
    if (text && guilds.length === 0) {
      game.guiTipsManager.showTips('tips_UIGuildList_searchNull');
      return;
    }
    this.shown = search;
    this.UIItemsEx.setData(game, guilds);
  }

  onBtnSearchClick() {
    const text = this.input.string;
    if (text) return this.search(text);
    this.game.guiTipsManager.showTips('UIGuildList_input');
  }

  onBtnUpdateClick() {
    return this.search('');
  }

  onBtnCreateClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildCreate');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelp', this.game.helpManager.getHelpConf('骑士团'));
  }
}
