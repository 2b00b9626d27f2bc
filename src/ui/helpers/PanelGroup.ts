import type { Panel } from '../Panel';

/**
 * Panels that close together, such as all those of a feature, or what the tabs of a page open:
 *
 *     chooseTab(this.tabs, (index) => {
 *       this.pages.close();
 *       this.pages.add(guiManager.pushPanel(PAGES[index]));
 *     });
 */
export class PanelGroup {
  private readonly panels = new Set<Panel>();
  /** Grows with each `close`: what was asked for before it closes on arrival. */
  private round = 0;

  /** Gives the panel; none when it can't be opened, or the group was closed while it loaded. */
  async add<P extends Panel>(opening: Promise<P | null>): Promise<P | null> {
    const { round } = this;
    const panel = await opening;
    if (!panel?.isValid) return null;
    if (round !== this.round) {
      panel.onBtnClosedClick();
      return null;
    }
    this.panels.add(panel);
    panel.closed.promise.then(() => this.panels.delete(panel));
    return panel;
  }

  /** Closes them all, as their close buttons would. */
  close() {
    this.round += 1;
    for (const panel of [...this.panels]) panel.onBtnClosedClick();
  }
}
