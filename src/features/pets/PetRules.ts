import { AttributeItemData } from '../../app/AttributeItemData';
import { levelText } from '../../app/amounts';
import type { Row } from '../../app/data';
import { StringUtil } from '../../app/StringUtil';
import { SwitchKeys } from '../../app/SwitchKeys';
import { UIText } from '../../app/UIText';
import { TypedEmitter } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMPetQuality, type GDPetData, type GDPlayerPet } from '../../generated/records';
import { topLevel } from './levels';
import type { PetEventArguments } from './PetManagerEvents';
import {
  addUp,
  allAttributes,
  BASE_TYPES,
  baseAttributes,
  helpSkills,
  INHERITED,
  ownSkills,
  type PetAttributes,
  valueFrom,
} from './petAttributes';
import { QualificationsComposeTab as Tab } from './QualificationsComposeTab';

/** What a place for a skill shows. */
export interface PetSkillData {
  /** The pet's. */
  lv: number;
  /** Row of PetSkillGroup. */
  groupId: number | undefined;
  unlockLv: number | undefined;
}

export interface PetQualification {
  type: Tab;
  count: number;
}

/** The collection's kinds of one type and quality. */
export interface PetQualityGroup {
  quality: number;
  confList: Row<'PetAtlas'>[];
}

/** The aptitudes in the order in which they are shown: their columns and pictures. */
const FLAIRS = {
  [Tab.speed]: ['speedFlairs', 'speedFlairUplevel', 'cw_icon_zz_sd'],
  [Tab.hp]: ['hpFlairs', 'hpFlairUplevel', 'cw_icon_zz_sm'],
  [Tab.attack]: ['atkFlairs', 'atkFlairUplevel', 'cw_icon_zz_gj'],
  [Tab.defense]: ['defFlairs', 'defFlairUplevel', 'cw_icon_zz_fy'],
  [Tab.ingore]: ['ignoreFlairUpValue', 'ignoreFlairUplevel', 'cw_icon_zz_qhs'],
} as const;

const QUALITIES = {
  [EMPetQuality.White]: ['PetManager_ts_yb', 'd'],
  [EMPetQuality.Green]: ['PetManager_ts_cj', 'c'],
  [EMPetQuality.Blue]: ['PetManager_ts_xy', 'b'],
  [EMPetQuality.Purple]: ['PetManager_ts_zg', 'a'],
  [EMPetQuality.Yellow]: ['PetManager_ts_cq', 's'],
  [EMPetQuality.Orange]: ['PetManager_ts_sh', 'ss'],
  [EMPetQuality.Red]: ['PetManager_ts_csh', 'sss'],
} as const;

const FIRST_TYPES: readonly number[] = [...BASE_TYPES, ...INHERITED];

/**
 * How strong pets are, and what they can do. Only for showing: what counts in battles, the server reckons.
 * Nothing is kept, so that whatever watches one of these follows the pet.
 */
export abstract class PetRules extends TypedEmitter<PetEventArguments> {
  readonly propertyFlairList = [Tab.speed, Tab.hp, Tab.attack, Tab.defense, Tab.ingore] as const;

  /** The collection by the types of its pets. */
  petAtlasMap?: Map<number, Row<'PetAtlas'>[]>;

  constructor(protected readonly game: GameApplication) {
    super();
  }

  abstract get playerPet(): GDPlayerPet | null;
  abstract getPetHelpDataBySlot(slot: number): GDPetData | null;

  private rowOf(petId: number) {
    return this.game.staticConfig.getPetConfigById(petId);
  }

  getPetMaxLevel(): number {
    return topLevel(this.game.staticConfig);
  }

  /** "Lv.12", or "Lv.max" at the top. */
  getLevelText(level: number): string {
    return levelText(level === this.getPetMaxLevel() ? 'max' : level);
  }

  // ---- Skills

  getSkillsUnlockLevelById(petId: number): number[] | undefined {
    const isNew = this.game.switchManager.get(SwitchKeys.PetSkillsUnlockLevel);
    return this.rowOf(petId)?.[isNew ? 'skillsUnlockLevel' : 'skillsUnlockLevelOld'];
  }

  /** The skill of a group that the pet has at this level; 0: none yet. */
  getPetSkillByLevel(lv: number, skillGroup: readonly number[], skillLevel: readonly number[]): number {
    return lv < 0 ? 0 : valueFrom(lv, skillGroup, skillLevel);
  }

  /** The four places for a pet's own skills. */
  getSkillList(petId: number, petLevel: number): PetSkillData[] | undefined {
    const row = this.rowOf(petId);
    return row && places(petLevel, row.skills, this.getSkillsUnlockLevelById(petId));
  }

  /** The four places for what it does while it helps. */
  getHelpSkillList(petId: number, petLevel: number): PetSkillData[] | undefined {
    const row = this.rowOf(petId);
    return row && places(petLevel, row.helpSkills, row.helpSkillsUnlockLevel);
  }

  getPetSkillDesc(row: Row<'PetSkill'>): string {
    const { game } = this;
    const desc = row.desc;
    if (!row.propertyValues?.length) return desc;
    const values: string[] = [];
    for (const [index, value] of row.propertyValues.entries()) {
      const type = game.staticConfig.getAttributeConfigById(row.propertyTypes[index])?.type;
      if (type === undefined) return desc;
      const text = type === 2 ? `${StringUtil.numberFixed(Number((value * 100).toFixed(1)))}%` : `${value}`;
      values.push(value > 0 ? `+${text}` : text);
    }
    return StringUtil.stringFormatWithArray(desc, values);
  }

  // ---- Aptitudes

  /** The aptitudes as they are shown; the last one as a percentage. */
  getPetQualificationsById(petId: number, lv: number): PetQualification[] | undefined {
    return (
      this.rowOf(petId) &&
      this.propertyFlairList.map((type) => {
        const { values, levels } = this.getPetFlairColumns(petId, type)!;
        const value = valueFrom(lv, values, levels);
        return { type, count: type === Tab.ingore ? Number((value * 100).toFixed(2)) : value };
      })
    );
  }

  /** The steps of an aptitude: its values, and the levels from which they are shown. */
  getPetFlairColumns(petId: number, type: Tab): { values: number[]; levels: number[] } | undefined {
    const row = this.rowOf(petId);
    const [values, levels] = FLAIRS[type];
    return row && { values: row[values] ?? [], levels: row[levels] ?? [] };
  }

  getPetQualificationsIcon(type: Tab): string | undefined {
    return FLAIRS[type]?.[2];
  }

  // ---- Attributes

  private skillsOf(row: Row<'Pet'>, lv: number): PetAttributes {
    return ownSkills(this.game.staticConfig, lv, row.skills, this.getSkillsUnlockLevelById(row.id) ?? []);
  }

  private get ownerTotals(): ReadonlyMap<number, number> {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.finalProperties)?.properties ?? new Map();
  }

  /** Attack, defence, health and speed of the player's pet. */
  getPetSkillValue(id: number, lv: number): PetAttributes {
    return this.getPetAllPro(id, lv, this.ownerTotals);
  }

  /** The same for a pet that takes after somebody else. */
  getPetAllPro(id: number, lv: number, monsterProMap: ReadonlyMap<number, number>): PetAttributes {
    const row = this.rowOf(id);
    return row ? baseAttributes(row, lv, this.skillsOf(row, lv), monsterProMap) : new Map();
  }

  /** The parts of the player's speed, health, attack and defence that the pet takes over. */
  getPetInheritById(id: number): number[] | undefined {
    const row = this.rowOf(id);
    return row && [row.speedInherit, row.hpInherit, row.atksInherit, row.defInherit];
  }

  /** All that a pet has. */
  getPetAttributeList(id: number, lv: number): PetAttributes {
    const row = this.rowOf(id);
    return row ? allAttributes(row, lv, this.skillsOf(row, lv), this.ownerTotals) : new Map();
  }

  /** In the order of lists, the base attributes and what they inherit first. */
  getEquipPros(properties: PetAttributes): [type: number, value: number][] {
    const { getAttributeConfigById } = this.game.staticConfig;
    const orderOf = ([type]: [number, number]) => getAttributeConfigById(type)?.showOrder ?? 0;
    const isFirst = ([type]: [number, number]) => FIRST_TYPES.includes(type);
    const sorted = [...properties.values()]
      .map(({ type, value }): [number, number] => [type, value])
      .sort((a, b) => orderOf(a) - orderOf(b));
    return [...sorted.filter(isFirst), ...sorted.filter((one) => !isFirst(one))];
  }

  /** The rows of a list, in the order of the attributes. */
  getAttributeRows(properties: PetAttributes): AttributeItemData[] {
    const { getAttributeConfigById } = this.game.staticConfig;
    const orderOf = ({ attributeId }: AttributeItemData) => getAttributeConfigById(attributeId)?.showOrder ?? 0;
    const rows = this.getEquipPros(properties).map(([type, value]) => new AttributeItemData(type, value || 0));
    return rows.sort((a, b) => orderOf(a) - orderOf(b));
  }

  /** What all helping pets do for the player. */
  getPetHelpAttributeList(): PetAttributes {
    const places = [...(this.playerPet?.petInHelp.keys() ?? [])];
    return addUp(
      places.map((place) => {
        const pet = this.getPetHelpDataBySlot(place);
        const row = pet && this.rowOf(pet.templateId);
        if (!row) return new Map();
        return helpSkills(this.game.staticConfig, pet.level, row.helpSkills, row.helpSkillsUnlockLevel);
      }),
    );
  }

  // ---- Qualities and the collection

  getQualityDesc(quality: number): { desc: string; icon: string } | undefined {
    const known = QUALITIES[quality as EMPetQuality];
    return known && { desc: UIText[known[0]], icon: `cw_icon_pz_${known[1]}` };
  }

  /** Builds `petAtlasMap`, once. */
  setPetAtlasMap() {
    if (this.petAtlasMap?.size) return;
    const { PetAtlasConfigList } = this.game.staticConfig;
    this.petAtlasMap = groupBy(PetAtlasConfigList, ({ id }) => this.rowOf(id)?.type ?? 0);
  }

  getPetTypeQualityList(type: number): PetQualityGroup[] {
    this.setPetAtlasMap();
    const groups = groupBy(this.petAtlasMap!.get(type) ?? [], ({ id }) => this.rowOf(id)?.quality ?? 0);
    return [...groups].map(([quality, confList]) => ({ quality, confList }));
  }
}

function places(lv: number, groups: readonly number[], unlockLevels: readonly number[] = []): PetSkillData[] {
  return [0, 1, 2, 3].map((index) => ({ lv, groupId: groups[index], unlockLv: unlockLevels[index] }));
}

function groupBy<T>(rows: readonly T[], keyOf: (row: T) => number): Map<number, T[]> {
  const groups = new Map<number, T[]>();
  for (const row of rows) {
    const key = keyOf(row);
    groups.set(key, [...(groups.get(key) ?? []), row]);
  }
  return groups;
}
