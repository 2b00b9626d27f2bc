import type { UITabEx } from '../widgets/UITabEx';

/**
 * Calls back with the place of each tab that is chosen, first with that of `first`:
 *
 *     chooseTab(this.tabs, (index) => this.showPage(index));
 */
export function chooseTab(tabs: readonly UITabEx[], onChosen: (index: number) => unknown, first = 0) {
  for (const [index, tab] of tabs.entries()) tab.addButtonEvent(() => onChosen(index), null);
  tabs[first].OnclickWithoutMusic();
}
