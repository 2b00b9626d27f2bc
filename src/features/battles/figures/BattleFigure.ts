/*
 * Puts the right figure into box_player and fits the hit-point bar and effects to it. setData does
 * this for a fighter of a report and setMultiplayerData for somebody of a line-up; both choose
 * between pet, rider and person, and useFigure hands the chosen skeleton to the inherited motions
 * through sp_player. Monsters of a hunting report go another way: two prefab nodes are kept and
 * monsterInitData switches between them. Figures are made on first use and stay in fields, so
 * await either call before playing a motion.
 */
import type { Row } from '../../../app/data';
import { EMBundleName } from '../../../app/EMBundleName';
import { instantiate, type Node, type Point, type PrefabNode, Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMEquipSlot, type GDBattleAction, type GDBattleCharacter } from '../../../generated/records';
import type { RoleMountIcon } from '../../mounts/RoleMountIcon';
import type { RoleIcon } from '../../profile/RoleIcon';
import { EMBattleType } from '../EMBattleType';
import type { PetFigure } from './BattlePet';
import { FighterBody } from './FighterBody';
import { type BattleDataCharacter, NamePlate } from './NamePlate';
import type { BulletLook } from './UIBattleBulletItem';

/** In battles figures are larger than in line-ups, as far as the rows leave room. */
const BATTLE_SCALE = 1.3;
/**
 * Battles missing here fall back to BATTLE_SCALE.
 */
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
/** What pets call their standing loop. */
const PET_STANDING = 'idle';

/**
 * The boss rule comes before the table: in GuildBoos a monster gets 1.7, while a player there gets
 * 1.05.
 */
function scaleOf(type: EMBattleType, { isMonster }: GDBattleCharacter) {
  return isMonster && BOSS_FIGHTS.includes(type) ? BOSS_SCALE : (OTHER_SCALES[type] ?? BATTLE_SCALE);
}

/** The figure of a monster, a pet, or a player on foot or on his mount. */
export class BattleFigure extends FighterBody.with({ box_data: NamePlate }) {
  // Set by the layout.
  monster01!: PrefabNode;
  monster02!: PrefabNode;

  type = EMBattleType.Boos;
  gDBattleCharacter!: GDBattleCharacter;

  // The figure proper; made once, dressed again for others.
  RoleIcon: RoleIcon | null = null;
  RoleMountIcon: RoleMountIcon | null = null;
  petNode: PetFigure | null = null;
  monster01Obj: Node | null = null;
  monster02Obj: Node | null = null;

  // ---- A fighter of a report

  async setData(game: GameApplication, type: EMBattleType, character: GDBattleCharacter) {
    // These fields come first because isPet and getPetConf below read game, type and
    // gDBattleCharacter.
    this.game = game;
    this.type = type;
    this.gDBattleCharacter = character;
    // While this is true, promises of the inherited wait don't settle.
    this.isPKOver = false;
    this.box_data.node.active = false;
    // Must precede the show methods: useFigure multiplies the bar's height by this scale.
    this.box_player.setScale(scaleOf(type, character));
    const pet = this.isPet() ? this.getPetConf() : null;
    if (pet) await this.showPet(pet);
    else if (character.isMonster && type === EMBattleType.Hunting) {
      this.monster01Obj ??= this.box_player.addChild(instantiate(this.monster01));
      this.monster02Obj ??= this.box_player.addChild(instantiate(this.monster02));
      this.monsterInitData(character);
      // monsterInitData has already filled the bar and started the standing loop, so the common
      // ending is skipped.
      return;
    } else if (character.isMonster) (await this.showRider()).setMonsterData(game, character);
    else if (game.playerManager.getEquipByBattlePlayerEMEquipSlot(EMEquipSlot.Mounts, character)) {
      (await this.showRider()).setData(game, character);
    } else (await this.showPerson()).setData(game, character);
    this.initData(character);
    if (pet) this.onPetNodeSizeChange(pet);
    this.stand();
  }

  /** Unhurt, with a full bar. */
  initData({ hpMax }: GDBattleCharacter) {
    // Both widths are set outright, so that the hp setter below finds nothing lost to drain away.
    this.hpGreen.width = this.hpLost.width = this.starHpWidth;
    // Must be set before hp, whose setter cuts the value off at starHp: with 0 still in it, a
    // fighter of 500 would start at 0.
    this.starHp = hpMax;
    this.hp = hpMax;
    this.img_des.node.opacity = 0;
    this.se_effect.node.active = true;
    this.box_hp.active = true;
  }

  /** Dresses a monster of the hunting game again. */
  monsterInitData(character: GDBattleCharacter) {
    this.node.active = true;
    this.gDBattleCharacter = character;
    this.initData(character);
    const row = this.game.staticConfig.getMonsterConfigById(character.monsterTemplateId);
    // A missing row or an empty model counts as monster01; any other name shows the second node.
    const isFirst = (row?.model || 'monster01') === 'monster01';
    // Both nodes must exist by now, which setData sees to for a hunting monster.
    this.monster01Obj!.active = isFirst;
    this.monster02Obj!.active = !isFirst;
    this.box_hp.y = isFirst ? 100 : 190;
    this.sp_player = (isFirst ? this.monster01Obj : this.monster02Obj)!.getComponentInChildren(Skeleton);
    this.stand();
  }

  // ---- Somebody of a line-up, with his name

  async setMultiplayerData(
    game: GameApplication,
    character: BattleDataCharacter,
    partner: BattleDataCharacter | null = null,
  ) {
    // Leaves type and gDBattleCharacter untouched, so isPet, getPetConf and the shots, which read
    // them, rely on setData instead.
    this.game = game;
    const { box_data } = this;
    box_data.begin(game, character, partner);
    this.box_hp.active = false;
    this.img_des.node.opacity = 0;
    const monster = character.isMonster ? game.staticConfig.getMonsterConfigById(character.monsterTemplateId) : null;
    // A monster's own petId goes first; 0 or no monster leads on to petTemplateId. Unlike in
    // monsterPetId, the kind of battle plays no part.
    const pet = game.staticConfig.getPetConfigById(monster?.petId || character.petTemplateId);
    if (pet) {
      box_data.btn_data.node.active = !monster;
      await this.showPet(pet);
      this.onPetNodeSizeChange(pet);
    } else if (monster) {
      box_data.node.setPosition(33, 160);
      box_data.showMonster(monster.name);
      (await this.showRider()).setDialMonsterData(game, monster);
    } else await this.showPlayer(character);
    this.stand();
  }

  private async showPlayer(character: BattleDataCharacter) {
    const { game, box_data } = this;
    box_data.showPlayer();
    if (game.playerManager.getEquipsEquipSlot(EMEquipSlot.Mounts, character.equips)) {
      box_data.node.setPosition(20, 140);
      (await this.showRider()).setBattleData(game, character);
    } else {
      box_data.node.setPosition(33, 110);
      (await this.showPerson()).setBattleData(game, character);
    }
  }

  // ---- The figure proper

  private async showRider() {
    const { itemIconTemplateManager } = this.game;
    this.RoleMountIcon ??= await itemIconTemplateManager.addRoleMountIcon(this.box_player, RIDER_SCALE);
    this.useFigure(this.RoleMountIcon.node.getComponentInChildren(Skeleton), BAR.mounted);
    return this.RoleMountIcon;
  }

  private async showPerson() {
    this.RoleIcon ??= await this.game.itemIconTemplateManager.addRoleIcon(this.box_player);
    this.useFigure(this.RoleIcon.getComponent(Skeleton), BAR.onFoot);
    return this.RoleIcon;
  }

  private async showPet(pet: Row<'Pet'>) {
    this.petNode ??= await this.game.battleManager.makePetFigure(this.game, this.box_player, pet);
    // The inherited loop plays this name whenever stand is asked for, so it has to be set before
    // stand is called.
    this.standing = PET_STANDING;
    this.useFigure(this.petNode.getSkeleton(), BAR.onFoot);
  }

  private useFigure(skeleton: Skeleton | null, bar: number) {
    this.sp_player = skeleton;
    // On foot at scale 1.3 the bar is at 120 × 1.3 = 156.
    this.box_hp.y = bar * this.box_player.scaleY;
  }

  /** Bar and effects go with the pet's height. */
  onPetNodeSizeChange({ posY }: Row<'Pet'>) {
    // How far the bar comes down, read before its height is overwritten, so useFigure must have
    // placed it just before. With the bar at 156 and posY 200 this is 156 - 120 = 36; the bar goes
    // to 110, buff and hit effects to 4, and se_battleAll to -36.
    const lower = this.box_hp.y - (posY / 2 + 20);
    this.box_hp.y = posY / 2 + 10;
    this.se_buff.node.setPosition(0, 40 - lower);
    this.se_battleAll.node.setPosition(0, -lower);
    this.se_effect.node.setPosition(0, 40 - lower);
    // Bullets now meet the pet at its moved effect. starPos must hold its place by then;
    // setNodePosition writes both points.
    this.shootHitPos = { x: this.starPos.x, y: this.starPos.y + this.se_effect.node.y };
  }

  /** In the treasure hunt some monsters fight as pets. */
  private get monsterPetId() {
    const { isMonster, monsterTemplateId } = this.gDBattleCharacter;
    if (this.type !== EMBattleType.Turntable || !isMonster) return 0;
    return this.game.staticConfig.getMonsterConfigById(monsterTemplateId)?.petId ?? 0;
  }

  isPet(): number | boolean {
    // Meant as a yes or no: a monster's pet id comes back as a number, otherwise the record's own
    // flag.
    return this.monsterPetId || this.gDBattleCharacter.isPet;
  }

  getPetConf(): Row<'Pet'> | null {
    const id = this.monsterPetId || this.gDBattleCharacter.petTemplateId;
    return this.game.staticConfig.getPetConfigById(id) ?? null;
  }

  // ---- Its shots

  /** Whether it fights from where it stands. */
  isShootAttack() {
    return this.getBullteConf() !== null;
  }

  getBullteConf(_action?: GDBattleAction): BulletLook | null {
    // A pet without a battleName gives null, as does anyone who is no pet, and isShootAttack is
    // then false.
    const effect = this.isPet() && this.getPetConf()?.battleName;
    return effect ? { effect, bundle: EMBundleName.Pet } : null;
  }

  shootBullet(pos: Point, action: GDBattleAction) {
    return this.shoot(pos, this.getBullteConf(action));
  }
}
