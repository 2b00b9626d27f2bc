import { Button, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIListView } from '../../ui/lists/UIListView';
import { Panel } from '../../ui/Panel';
import type { ServerListEntry } from './RollServerManager';
import { RECENT, UIRollServerItem } from './UIRollServerItem';

/** Lets the player pick a game server: pages on the left, their servers on the right. */
export class UIRollServer extends Panel.with({
  btnClsoed: Button,
  /** The tabs. */
  serverItems: UIItemsEx,
  roleItems: UIListView,
  /** Stands in the list's place where the account has no role yet. */
  objEmpty: Node,
}) {
  override depth = IPanelDepth.PanelOne;
  /** The servers of each page, by display group or `RECENT`. */
  serverGroupMap = new Map<number, ServerListEntry[]>();
  /** The page on the right; none yet. */
  nowSelect = -2;

  override onShow(_game: GameApplication, serverList: ServerListEntry[]) {
    this.initItems(serverList);
  }

  initItems(serverList: ServerListEntry[]) {
    for (const entry of serverList) {
      entry.target = this;
      entry.callbackEnd = this.onBtnClosedClick;
    }
    this.fillPages(serverList);
    this.showTabs();
    this.setRoleItems(RECENT);
  }

  /** The newest servers first; on the recent page those played last. */
  private fillPages(serverList: ServerListEntry[]) {
    const byAge = [...serverList].sort((a, b) => b.serverInfo.createdAt - a.serverInfo.createdAt);
    for (const entry of byAge) {
      const { displayGroup } = entry.serverInfo;
      const page = this.serverGroupMap.get(displayGroup);
      if (page) page.push(entry);
      else this.serverGroupMap.set(displayGroup, [entry]);
    }
    const played = serverList.filter(({ serverPlayer }) => serverPlayer);
    played.sort((a, b) => b.serverPlayer!.lastLoginAt - a.serverPlayer!.lastLoginAt);
    this.serverGroupMap.set(RECENT, played);
  }

  private showTabs() {
    const groups = [...this.serverGroupMap.keys()].filter((page) => page !== RECENT).sort((a, b) => b - a);
    const callbackEnd = (displayGroup: number) => this.setRoleItems(displayGroup);
    this.serverItems.setData(this.game, [
      { displayGroup: RECENT, id: RECENT, callbackEnd },
      ...groups.map((displayGroup) => ({ displayGroup, id: displayGroup + 1, callbackEnd })),
    ]);
  }

  /** Shows the page of a display group, or the recent one. */
  setRoleItems(displayGroup: number) {
    if (displayGroup === this.nowSelect) return;
    this.nowSelect = displayGroup;
    const page = this.serverGroupMap.get(displayGroup) ?? [];
    this.roleItems.clear();
    this.roleItems.setData(this.game, page);
    this.objEmpty.active = page.length === 0;
    for (const row of this.serverItems.items) {
      const tab = row.getComponent(UIRollServerItem)!;
      tab.setClickState(tab.data.displayGroup === displayGroup ? 2 : 1);
    }
  }
}
