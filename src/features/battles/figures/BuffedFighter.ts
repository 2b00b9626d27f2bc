import type { Row } from '../../../app/data';
import { EMBundleName } from '../../../app/EMBundleName';
import { instantiate, Node, type PrefabNode, tween } from '../../../engine';
import { EMBattleTeamSide, type GDBattleActionBuffAttach } from '../../../generated/records';
import { EffectItem } from '../../../ui/effects/EffectItem';
import { BuffIconItem } from './BuffIconItem';
import { Enum_PlayerSpType } from './FighterBody';
import { FirstKindFighter } from './FirstKindFighter';

interface Buff {
  buffconf: Row<'Buff'>;
  gdBattleActionBuffAttach: GDBattleActionBuffAttach;
  isShown: boolean;
}

interface BuffIcon {
  item: Node;
  buffTemplateId: number;
  /** Of several buffs of a kind one icon is shown. */
  isShow: boolean;
}

/** Effects of buffs that are called otherwise than the buffs. */
const buffConf: Partial<Record<string, { effect: string; animation: string; bundle: string }>> = {
  burn: { effect: 'petbuff_03', animation: 'stand', bundle: EMBundleName.Pet },
};

/** What is played while a buff lasts. */
export function effectOf({ ani }: Row<'Buff'>) {
  return buffConf[ani] ?? { effect: ani, animation: 'come', bundle: EMBundleName.Atlas };
}

/** Waits in ms. */
const ATTACH = 100;
const STOP = 200;
const LAST_ROUND = 700;

/** A fighter with buffs: each can hold it in a pose, play an effect on it, and show an icon with the rounds left. */
export class BuffedFighter extends FirstKindFighter.with({ box_buff: Node, box_buffIcon: Node }) {
  // Set by the layout.
  buffItem!: PrefabNode;
  buffIconItem!: PrefabNode;

  // All by the buff's id.
  readonly buffMap = new Map<string, Buff>();
  readonly buffEffectMap = new Map<string, Node>();
  readonly buffIconMap = new Map<string, BuffIcon>();
  private readonly poses = new Map<string, string>();

  isDie = false;

  /** What it does when it does nothing else: the pose of the latest buff that has one. */
  get actionEffect(): string {
    return [...this.poses.values()].at(-1) ?? Enum_PlayerSpType.stand;
  }

  // ---- Coming

  async buffAttachInfo(record: GDBattleActionBuffAttach) {
    const buffconf = this.game.staticConfig.getBuffConfigById(record.buffTemplateId);
    if (!buffconf || this.isDie) return;
    // The same buff anew: its rounds have changed.
    this.dropIcon(record.buffId);
    this.dropEffect(record.buffId);
    this.buffMap.set(record.buffId, { buffconf, gdBattleActionBuffAttach: record, isShown: false });
    await this.wait(ATTACH);
    this.buffTriggerInfo(record);
  }

  /** Shows a buff that it has; one that is shown already catches the eye. */
  buffTriggerInfo(record: GDBattleActionBuffAttach) {
    const buff = this.buffMap.get(record.buffId);
    if (!buff) return;
    const icon = this.buffIconMap.get(record.buffId)?.item;
    if (!buff.isShown) this.playBuffEffect(record, buff.buffconf);
    else if (icon) tween(icon).to(0.12, { scaleY: 1.6 }, 'quadOut').to(0.2, { scaleY: 1 }, 'backOut').start();
    buff.isShown = true;
  }

  async playBuffEffect(record: GDBattleActionBuffAttach, buffconf: Row<'Buff'>) {
    if (buffconf.action) {
      this.poses.set(record.buffId, buffconf.action);
      this.loop(buffconf.action);
    }
    if (buffconf.icon) await this.instantiateBuffIcon(record);
    if (!buffconf.ani || !this.isValid || !this.buffMap.has(record.buffId)) return;
    await this.instantiateBuff(record);
    const place = this.buffEffectMap.get(record.buffId)?.getComponent(EffectItem);
    if (!place) return;
    if (buffconf.ani === 'se_stun') {
      this.showStars(place, 'stand');
      return;
    }
    const { effect, animation, bundle } = effectOf(buffconf);
    place.setDataByEffectName(this.game, effect, animation, true, true, null, bundle);
  }

  async instantiateBuff({ buffId }: GDBattleActionBuffAttach) {
    const { x, y } = this.se_buff.node;
    this.box_buff.setPosition(x, y - 15);
    this.buffEffectMap.set(buffId, this.box_buff.addChild(instantiate(this.buffItem)));
  }

  async instantiateBuffIcon({ buffId, buffTemplateId, rounds }: GDBattleActionBuffAttach) {
    const item = instantiate(this.buffIconItem);
    const isShow = !this.findSameBuffIcon(buffTemplateId);
    item.getComponent(BuffIconItem)!.setData(this.game, this.buffMap.get(buffId)!.buffconf.icon, rounds);
    if (this.isLeft === EMBattleTeamSide.Left) item.setScale(-1, 1);
    item.active = isShow;
    this.box_buffIcon.addChild(item);
    this.buffIconMap.set(buffId, { item, buffTemplateId, isShow });
  }

  /** Whether an icon of this kind is shown. */
  findSameBuffIcon(buffTemplateId: number) {
    return [...this.buffIconMap.values()].some((icon) => icon.isShow && icon.buffTemplateId === buffTemplateId);
  }

  /** Shows the first hidden icon of this kind. */
  showHiheBuffIcon(buffTemplateId: number) {
    const next = [...this.buffIconMap.values()].find((icon) => !icon.isShow && icon.buffTemplateId === buffTemplateId);
    if (next) next.isShow = next.item.active = true;
  }

  // ---- Running out

  /** A round has passed. */
  async changeShowBout() {
    for (const [buffId, { item }] of [...this.buffIconMap]) {
      if (await item.getComponent(BuffIconItem)!.changeShowBout()) this.expire(buffId);
    }
  }

  private async expire(buffId: string) {
    await this.wait(LAST_ROUND);
    this.dropIcon(buffId);
    this.dropEffect(buffId);
    this.endPose(buffId);
  }

  /** Ends the pose and the effect. */
  async stopBuffEffect(buffId: string, { ani }: Row<'Buff'>) {
    const place = this.buffEffectMap.get(buffId)?.getComponent(EffectItem);
    if (ani === 'se_stun' && place) {
      await new Promise<void>((resolve) => this.showStars(place, 'gone', resolve));
    }
    this.endPose(buffId);
    this.dropEffect(buffId);
    if (ani) await this.wait(STOP);
  }

  async buffDetachInfo(buffId: string) {
    if (this.isDie) {
      this.clearBuffs();
      this.se_effect.node.active = this.se_buff.node.active = false;
      return;
    }
    const buff = this.buffMap.get(buffId);
    if (!buff || this.isPKOver) return;
    await this.stopBuffEffect(buffId, buff.buffconf);
    this.dropIcon(buffId);
    this.buffMap.delete(buffId);
  }

  /** The fallen have none. */
  protected clearBuffs() {
    for (const { item } of this.buffIconMap.values()) item.destroy();
    for (const effect of this.buffEffectMap.values()) effect.destroy();
    for (const map of [this.buffMap, this.buffIconMap, this.buffEffectMap, this.poses]) map.clear();
  }

  private dropIcon(buffId: string) {
    const icon = this.buffIconMap.get(buffId);
    if (!icon) return;
    this.buffIconMap.delete(buffId);
    if (icon.isShow) this.showHiheBuffIcon(icon.buffTemplateId);
    icon.item.destroy();
  }

  private dropEffect(buffId: string) {
    this.buffEffectMap.get(buffId)?.destroy();
    this.buffEffectMap.delete(buffId);
  }

  private endPose(buffId: string) {
    if (this.poses.delete(buffId) && !this.isDie) this.loop(this.actionEffect);
  }
}
