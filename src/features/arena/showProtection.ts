import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, type Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { explainRow } from '../../items/attributes/explainAttribute';
import { countdown } from '../../ui/helpers/countdown';

/** What a `Protection` of the layout has; for `View.with({ ...protectionParts })`. */
export const protectionParts = { objDunCd: Node, labDunCd: Label };

type Parts = { [K in keyof typeof protectionParts]: InstanceType<(typeof protectionParts)[K]> };

/** Shows until when nobody can attack a player, in place of what attacks him. A tap says what it means. */
export function showProtection(
  game: GameApplication,
  scope: Scope,
  { objDunCd, labDunCd }: Parts,
  endAt: () => number,
  attack?: Node,
) {
  countdown(game, scope, labDunCd, endAt, { format: TimeUtil.formatTimeFenAndMiao });
  explainRow(game, objDunCd, () => ({
    name: UIText.UIFightList_protection,
    desc: attack ? UIText.UIFightList_isProtected : UIText.UIFightList_amProtected,
  }));
  const isProtected = () => !game.timerManager.hasCome(endAt());
  scope.bind(objDunCd, 'active', isProtected);
  if (attack) scope.bind(attack, 'active', () => !isProtected());
}
