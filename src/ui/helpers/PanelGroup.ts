import type { Panel } from '../Panel';

/**
 * Panels that close together, such as the pages of a frame or all panels of a feature:
 *
 *     pages.add(guiManager.pushPanel(UISignIn));
 *     pages.close();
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
