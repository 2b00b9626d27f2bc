import type { AttributeItemData } from '../../../app/AttributeItemData';
import { StringDefine } from '../../../app/StringDefine';
import { Button, Label, Node, ScrollView, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDEquipProperty } from '../../../generated/records';
import { listAttributes } from '../../../items/attributes/listAttributes';
import { EMPropertyType as Type } from '../../../items/enums';
import { showPicture } from '../../../items/icons/showPicture';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { ScrollViewArrowVertical } from '../../../ui/lists/ScrollViewArrowVertical';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { BASE_TYPES, FACTORS } from '../petAttributes';
import { showPetName, showPetPicture } from '../showPet';

/** Somebody else's pet. */
interface ShownPet {
  templateId: number;
  level: number;
  properties: ReadonlyMap<unknown, GDEquipProperty>;
}

/** They count in other attributes. */
const HIDDEN: readonly number[] = [...FACTORS, Type.PetAtkFlair, Type.PetHpFlair, Type.PetDefFlair, Type.PetSpeedFlair];
const BASE: readonly number[] = BASE_TYPES;

/** The pet at a player's side, from the slot among his equipment. From the own one it leads to all pets. */
export class UIPetEnterTips extends Panel.with({
  objHave: Node,
  objNoHave: Node,
  /** How to get one, for the player himself. */
  objAdvice: Node,
  icon: Sprite,
  quality: Sprite,
  /** The grade. */
  qualityInfoIcon: Sprite,
  labName: Label,
  labLevel: Label,
  skillConternt: UIItemsEx,
  scroller: ScrollView,
  upNode: Node,
  downNode: Node,
  aquariumOParent: UIItemsEx,
  aquariumTParent: UIItemsEx,
  objProLine: Node,
  aquariumBlank: Node,
  btnEnter: Button,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { target }: { target?: ShownPet | null } = {}) {
    this.btnEnter.node.active = this.objAdvice.active = !target;
    const pet = target ?? this.ownPet;
    const hasPet = !!pet?.templateId;
    this.objHave.active = hasPet;
    this.objNoHave.active = !hasPet;
    if (!hasPet) return;
    this.refreshInfo(pet.templateId, pet.level);
    this.skillConternt.setData(game, game.petManager.getSkillList(pet.templateId, pet.level));
    new ScrollViewArrowVertical().initWithScrollView(
      this.scroller,
      this.aquariumOParent.objItem,
      this.upNode,
      this.downNode,
    );
    this.addAttributeList([...(pet.properties?.values() ?? [])]);
  }

  private refreshInfo(petId: number, level: number) {
    const { game } = this;
    const { petManager, staticConfig } = game;
    const row = staticConfig.getPetConfigById(petId);
    if (!row) return;
    this.labLevel.string = petManager.getLevelText(level);
    showPetName(game, this.labName, petId);
    showPetPicture(game, this.icon, row.icon);
    showPicture(game, this.quality, StringDefine.Quality_ResName + row.quality);
    showPetPicture(game, this.qualityInfoIcon, petManager.getQualityDesc(row.quality)?.icon);
  }

  private get ownPet(): ShownPet | null {
    const { petManager } = this.game;
    const pet = petManager.getInBattlePetData();
    if (!pet) return null;
    const { templateId, level } = pet;
    return { templateId, level, properties: petManager.getPetAttributeList(templateId, level) };
  }

  private addAttributeList(attributes: GDEquipProperty[]) {
    const { game } = this;
    const { getAttributeConfigById } = game.staticConfig;
    const isShown = ({ type, value }: GDEquipProperty) =>
      value !== 0 && getAttributeConfigById(type) && !HIDDEN.includes(type);
    const rows = listAttributes(game, attributes.filter(isShown).entries());
    const isBase = ({ attributeId }: AttributeItemData) => BASE.includes(attributeId);
    const base = rows.filter(isBase);
    const others = rows.filter((row) => !isBase(row));
    this.aquariumOParent.setData(game, base);
    this.aquariumTParent.setData(game, others);
    this.objProLine.active = base.length > 0 && others.length > 0;
    this.aquariumBlank.active = rows.length === 0;
  }

  /** The tutorial's hand goes on there. */
  onBtnEnterClick() {
    const { functionManager, guiManager } = this.game;
    functionManager.openEntry('UIPetMain');
    guiManager.closePanel(this, false);
  }
}
