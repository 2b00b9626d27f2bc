import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { QualificationsComposeTab } from '../QualificationsComposeTab';

export interface StepData {
  type: QualificationsComposeTab;
  value: number;
  needLevel: number | undefined;
  index: number;
  /** The number of the step that the pet is on, from 1 on; 0: none yet. */
  selfIndex: number;
}

/** One step of an aptitude. */
export class UIPetQualificationsStepItem extends UIItemTemplate.with({
  labLevel: Label,
  labValue: Label,
  /** The pet is on this step; it has come past it. */
  objNow: Node,
  objDone: Node,
}) {
  declare data: StepData;

  override dataChanged() {
    const { type, value, needLevel, index, selfIndex } = this.data;
    const isPart = type === QualificationsComposeTab.ingore;
    this.labLevel.string = StringUtil.stringFormat(UIText.UIPetQualifications_from, Math.max(1, needLevel ?? 0));
    this.labValue.string = isPart ? `${Number((value * 100).toFixed(2))}%` : `+${value}`;
    this.objNow.active = index + 1 === selfIndex;
    this.objDone.active = index + 1 < selfIndex;
    this.node.opacity = index < selfIndex ? 255 : 150;
  }
}
