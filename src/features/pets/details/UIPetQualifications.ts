import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { chooseTab } from '../../../ui/helpers/chooseTab';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { UITabEx } from '../../../ui/widgets/UITabEx';
import { QualificationsComposeTab as Tab } from '../QualificationsComposeTab';
import type { StepData } from './UIPetQualificationsStepItem';

/** In the order of the tabs. */
const TABS = [
  [Tab.speed, 'UIPetQualifications_ts_sd'],
  [Tab.hp, 'UIPetQualifications_ts_sm'],
  [Tab.attack, 'UIPetQualifications_ts_gj'],
  [Tab.defense, 'UIPetQualifications_ts_fy'],
  [Tab.ingore, 'UIPetQualifications_ts_qhs'],
] as const;

interface Opened {
  tab: Tab;
  /** Row of Pet. */
  id: number;
  lv: number;
}

/** How a pet's aptitudes grow with its level, and how far it is. */
export class UIPetQualifications extends Panel.with({ title: Label, tabs: [UITabEx], showConternt: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { tab, id, lv }: Opened) {
    const first = TABS.findIndex(([type]) => type === tab);
    const show = (index: number) => {
      const [type, title] = TABS[index];
      this.title.string = UIText[title];
      const { values, levels } = game.petManager.getPetFlairColumns(id, type) ?? { values: [], levels: [] };
      const selfIndex = levels.findLastIndex((needed) => needed <= lv) + 1;
      const steps = values.map(
        (value, index): StepData => ({ type, value, needLevel: levels[index], index, selfIndex }),
      );
      this.showConternt.setData(game, steps);
      this.showConternt.showRow(selfIndex - 1);
    };
    chooseTab(this.tabs, show, first);
  }
}
