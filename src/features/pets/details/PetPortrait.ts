import { UIText } from '../../../app/UIText';
import { Button, Label, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { showPicture } from '../../../items/icons/showPicture';
import { getWorldPositionTop } from '../../../ui/NodeUtil';
import { View } from '../../../ui/View';
import { showPetName, showPetPicture } from '../showPet';
import { UIPetAni } from '../UIPetAni';

/** A pet in the light of its quality, and what its kind tells of it. A tap lets it show what it can do. */
export class PetPortrait extends View.with({
  petAni: UIPetAni,
  touchPetBtn: Button,
  /** The light that it stands in, and the grade. */
  petIconQuality: Sprite,
  petQuality: Sprite,
  labPetName: Label,
  btnRace: Button,
  petRace: Sprite,
  btnLocation: Button,
  petLoaction: Sprite,
}) {
  private game!: GameApplication;
  private petId = 0;

  /** `quality`: the pet's own, where it is one of somebody's. */
  setData(game: GameApplication, petId: number, quality = game.staticConfig.getPetConfigById(petId)?.quality ?? 0) {
    this.game = game;
    this.petId = petId;
    this.petAni.data = { game, idx: petId, isBottomAlign: true };
    const { petManager } = game;
    const { row, type } = this;
    if (!row) return;
    showPetName(game, this.labPetName, petId);
    showPicture(game, this.petIconQuality, `mount_icon_quality_0${quality}`);
    showPetPicture(game, this.petQuality, petManager.getQualityDesc(quality)?.icon);
    showPetPicture(game, this.petRace, type?.icon);
    showPetPicture(game, this.petLoaction, petManager.getBattleLocation(row.battleLocation));
  }

  private get row() {
    return this.game.staticConfig.getPetConfigById(this.petId);
  }

  private get type() {
    return this.game.staticConfig.getPetTypeConfigById(this.row?.type ?? 0);
  }

  async touchClickPet() {
    this.touchPetBtn.interactable = false;
    await this.petAni.showOff();
    if (this.isValid) this.touchPetBtn.interactable = true;
  }

  onClickRaceTips() {
    if (!this.type) return;
    const name = this.type.name;
    const text = name + UIText.UIPetAtlasDetailSecond_ts_cw;
    this.game.showItemTipsManager.showItemTips2(name, text, getWorldPositionTop(this.btnRace.node));
  }

  onClickLoactionTips() {
    const { petManager, showItemTipsManager } = this.game;
    if (!this.row) return;
    const { battleLocation } = this.row;
    const [name, text] = [petManager.onPetTypeName(battleLocation), petManager.onPetTypeDesc(battleLocation)];
    showItemTipsManager.showItemTips2(name, text, getWorldPositionTop(this.btnLocation.node));
  }
}
