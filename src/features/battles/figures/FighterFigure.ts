import type { Row } from '../../../app/data';
import { instantiate, type Node, type PrefabNode, Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMEquipSlot, type GDBattleCharacter } from '../../../generated/records';
import { View } from '../../../ui/View';
import type { RoleMountIcon } from '../../mounts/RoleMountIcon';
import type { RoleIcon } from '../../profile/RoleIcon';
import { EMBattleType } from '../EMBattleType';
import type { BattleDataCharacter } from './BattleDataCharacter';
import type { PetFigure } from './PetFigure';

/** What every figure can do. */
export enum Enum_PlayerSpType {
  stand = 'stand',
  run = 'run',
  attack = 'attack',
  critical = 'critical',
  hurt = 'hurt',
  die = 'die',
}

/** In battles figures are larger than in line-ups, as far as the rows leave room. */
const BATTLE_SCALE = 1.3;
const OTHER_SCALES: Partial<Record<EMBattleType, number>> = {
  [EMBattleType.Tower]: 1.05,
  [EMBattleType.GuildBoos]: 1.05,
  [EMBattleType.Hunting]: 1,
};
/** Monsters of these battles tower above those who dare. */
const BOSS_FIGHTS = [EMBattleType.Boos, EMBattleType.GuildBoos];
const BOSS_SCALE = 1.7;
const RIDER_SCALE = 0.86;
/** Heights of the hit-point bar over a figure of its own size. */
const BAR = { onFoot: 120, mounted: 150 };
/** The same in the hunting game, over its two monsters. */
const HUNTED_BAR = { monster01: 100, monster02: 190 };
/** What pets call their standing loop. */
const PET_STANDING = 'idle';

/** The figure of a monster, a pet, or a player on foot or on his mount. It is made once, and dressed again for others. */
export class FighterFigure extends View {
  // Set by the layout.
  monster01!: PrefabNode;
  monster02!: PrefabNode;

  game!: GameApplication;
  skeleton: Skeleton | null = null;
  /** Where the hit-point bar belongs. */
  barHeight = 0;
  /** Its row, when it is a pet. */
  pet: Row<'Pet'> | null = null;
  petNode: PetFigure | null = null;
  private person: RoleIcon | null = null;
  private rider: RoleMountIcon | null = null;
  private hunted: Record<'monster01' | 'monster02', Node> | null = null;
  /** What its skeleton calls standing. */
  private standing: string = Enum_PlayerSpType.stand;
  /** Counts what it was told to do: only the latest goes on when it has ended. */
  private acts = 0;

  // ---- Who it is

  /** A fighter of a report. */
  async dress(game: GameApplication, type: EMBattleType, character: GDBattleCharacter) {
    this.game = game;
    const { isMonster } = character;
    this.node.setScale(isMonster && BOSS_FIGHTS.includes(type) ? BOSS_SCALE : (OTHER_SCALES[type] ?? BATTLE_SCALE));
    const pet = petOf(game, type, character);
    if (pet) await this.showPet(pet);
    else if (isMonster && type === EMBattleType.Hunting) this.showHunted(character);
    else if (isMonster) (await this.showRider()).setMonsterData(game, character);
    else if (game.playerManager.getEquipByBattlePlayerEMEquipSlot(EMEquipSlot.Mounts, character)) {
      (await this.showRider()).setData(game, character);
    } else (await this.showPerson()).setData(game, character);
  }

  /** Somebody of a line-up. */
  async dressForLineUp(game: GameApplication, character: BattleDataCharacter) {
    this.game = game;
    const { staticConfig, playerManager } = game;
    const monster = character.isMonster ? staticConfig.getMonsterConfigById(character.monsterTemplateId) : null;
    const pet = staticConfig.getPetConfigById(monster?.petId || character.petTemplateId);
    if (pet) await this.showPet(pet);
    else if (monster) (await this.showRider()).setDialMonsterData(game, monster);
    else if (playerManager.getEquipsEquipSlot(EMEquipSlot.Mounts, character.equips)) {
      (await this.showRider()).setBattleData(game, character);
    } else (await this.showPerson()).setBattleData(game, character);
  }

  get isMounted() {
    return this.rider !== null;
  }

  private async showRider() {
    const { itemIconTemplateManager } = this.game;
    this.rider ??= await itemIconTemplateManager.addRoleMountIcon(this.node, RIDER_SCALE);
    this.use(this.rider.node.getComponentInChildren(Skeleton), BAR.mounted);
    return this.rider;
  }

  private async showPerson() {
    this.person ??= await this.game.itemIconTemplateManager.addRoleIcon(this.node);
    this.use(this.person.getComponent(Skeleton), BAR.onFoot);
    return this.person;
  }

  private async showPet(pet: Row<'Pet'>) {
    this.pet = pet;
    this.petNode ??= await this.game.battleManager.makePetFigure(this.game, this.node, pet);
    this.standing = PET_STANDING;
    this.use(this.petNode.getSkeleton(), BAR.onFoot);
  }

  /** One of the hunting game's two monsters. */
  showHunted({ monsterTemplateId }: GDBattleCharacter) {
    this.hunted ??= {
      monster01: this.node.addChild(instantiate(this.monster01)),
      monster02: this.node.addChild(instantiate(this.monster02)),
    };
    const { model } = this.game.staticConfig.getMonsterConfigById(monsterTemplateId) ?? {};
    const shown = (model || 'monster01') === 'monster01' ? 'monster01' : 'monster02';
    for (const [name, node] of Object.entries(this.hunted)) node.active = name === shown;
    this.use(this.hunted[shown].getComponentInChildren(Skeleton), HUNTED_BAR[shown]);
  }

  private use(skeleton: Skeleton | null, bar: number) {
    this.skeleton = skeleton;
    this.barHeight = bar * this.node.scaleY;
  }

  // ---- How it moves

  stand() {
    this.loop(Enum_PlayerSpType.stand);
  }

  loop(name: string) {
    this.acts += 1;
    if (!this.skeleton) return;
    this.skeleton.onEvent = null;
    this.skeleton.play(name === Enum_PlayerSpType.stand ? this.standing : name, true);
  }

  /**
   * Plays a motion once and then does what follows, unless it was told something else meanwhile.
   * Settles when the motion is over, for whatever reason, also when there is none; but never when the figure has gone.
   */
  async act(name: string, follow: () => void, onEvent: ((name: string) => void) | null = null) {
    const act = ++this.acts;
    const { skeleton } = this;
    if (skeleton) {
      const played = skeleton.play(name);
      skeleton.onEvent = onEvent;
      await played;
    }
    if (!this.isValid) await new Promise(() => {});
    if (act !== this.acts) return;
    if (skeleton) skeleton.onEvent = null;
    follow();
  }

  /** Holds the motion up for so many seconds. */
  pause(seconds: number) {
    const { skeleton } = this;
    if (!skeleton) return;
    skeleton.timeScale = 0;
    this.scheduleOnce(() => {
      skeleton.timeScale = 1;
    }, seconds);
  }
}

/** The row of a fighter that is a pet. In the treasure hunt some monsters fight as pets. */
export function petOf({ staticConfig }: GameApplication, type: EMBattleType, character: GDBattleCharacter) {
  const { isMonster, monsterTemplateId, isPet, petTemplateId } = character;
  const isDisguised = isMonster && type === EMBattleType.Turntable;
  const id = isDisguised ? staticConfig.getMonsterConfigById(monsterTemplateId)?.petId : isPet && petTemplateId;
  return staticConfig.getPetConfigById(id || 0) ?? null;
}
