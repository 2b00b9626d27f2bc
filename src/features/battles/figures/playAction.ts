import { tween } from '../../../engine';
import { EMBattleActionType, type GDBattleAction } from '../../../generated/records';
import type { FirstKindFighter } from './FirstKindFighter';

const RETURN_SECONDS = 0.1;

/**
 * Plays one step of the first kind with those whom it names. Settles when the step is over and who acted is back in his
 * place. `onHit` hears of each blow or effect at the moment in which it is seen.
 */
export async function playAction(
  action: GDBattleAction,
  source: FirstKindFighter | undefined,
  target: FirstKindFighter | undefined,
  onHit: () => void = () => {},
) {
  if (action.type === EMBattleActionType.Attack) {
    if (source && target) await attack(action, source, target, onHit);
  } else if (action.type === EMBattleActionType.Stunned) (target ?? source)?.stun();
  else if (action.type in EMBattleActionType) {
    restore(action, source);
    if (action.damage > 0 && target) takeDamage(action, target, 'loseblood', onHit);
  }
}

async function attack(action: GDBattleAction, source: FirstKindFighter, target: FirstKindFighter, onHit: () => void) {
  let isShown = false;
  const accomplish = () => {
    // A motion may have several blows; the damage is that of all together.
    if (isShown) target.playBattleAllType('hit1');
    else showHit(action, source, target, onHit);
    isShown = true;
  };
  const isShot = source.isShootAttack();
  const aim = isShot ? target.shootHitPos : target.battlePos;
  await new Promise<boolean>((resolve) => {
    if (action.suck && isShot) source._shootSuck(aim, action, accomplish, resolve);
    else if (action.suck) source._suck(aim, action, accomplish, resolve);
    else if (isShot) source._shootAttack(aim, action, accomplish, resolve);
    else source._attack(aim, action, accomplish, resolve);
  });
  await tween(source.node).to(RETURN_SECONDS, source.starPos, 'quadOut').start();
  // Only now, so that it can be told from what the blow itself has drained.
  restore(action, source);
}

function showHit(action: GDBattleAction, source: FirstKindFighter, target: FirstKindFighter, onHit: () => void) {
  if (action.suck) source.hp += action.suck;
  if (action.isDodge) {
    onHit();
    target.dodge();
    return;
  }
  takeDamage(action, target, action.isCrit ? 'se_txt_criticalmark' : 'loseblood', onHit);
  if (action.isStun && target.hp > 0) target.stun();
}

/** What an effect gives back to who acts. */
function restore(action: GDBattleAction, source: FirstKindFighter | undefined) {
  if (action.effectHp <= 0 || !source) return;
  source.hp += action.effectHp;
  source.playRecover(action);
}

function takeDamage(action: GDBattleAction, target: FirstKindFighter, text: string, onHit: () => void) {
  onHit();
  target.playSound(action.isCrit ? 'battle_crit' : 'battle_hit');
  target.playBattleAllType('hit1');
  target.playDesEffect(text, action);
  target.hp -= action.damage;
  target.hurt(action.isCrit);
}
