import { Label } from '../../../../engine';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

/** A line of text about a building, as the layout has it. */
export class GuildBattleArchitectureEffectItem extends UIItemTemplate.with({ desc: Label }) {}
