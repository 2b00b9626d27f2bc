import { TimeUtil } from '../../app/TimeUtil';
import { Label, Node, type Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { countdown } from '../../ui/helpers/countdown';

/** What a `Protection` of the layout has; for `View.with({ ...protectionParts })`. */
export const protectionParts = { objDunCd: Node, labDunCd: Label };

type Parts = { [K in keyof typeof protectionParts]: InstanceType<(typeof protectionParts)[K]> };

/** Shows until when nobody can attack a player, in place of what attacks him. */
export function showProtection(
  game: GameApplication,
  scope: Scope,
  { objDunCd, labDunCd }: Parts,
  endAt: () => number,
  attack?: Node,
) {
  countdown(game, scope, labDunCd, endAt, { format: TimeUtil.formatTimeFenAndMiao });
  const isProtected = () => !game.timerManager.hasCome(endAt());
  scope.bind(objDunCd, 'active', isProtected);
  if (attack) scope.bind(attack, 'active', () => !isProtected());
}
