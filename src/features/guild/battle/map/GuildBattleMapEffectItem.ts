import { Label, Skeleton } from '../../../../engine';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

/** Holds a motion and a score for whoever shows them on the map. */
export class GuildBattleMapEffectItem extends UIItemTemplate.with({ spine: Skeleton, labScore: Label }) {}
