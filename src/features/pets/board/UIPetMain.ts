import { UIText } from '../../../app/UIText';
import { Node, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import type { PanelName } from '../../../ui/Panel';
import { Panel } from '../../../ui/Panel';
import { TweenLabWait } from '../../../ui/widgets/TweenLabWait';
import { PetManagerEvents } from '../PetManagerEvents';
import { PetPosType } from '../PetPosType';
import { PetEggType } from './PetEggType';
import { UIPetFuse } from './UIPetFuse';

/** Widths of the help list. */
const FOLDED = 120;
const UNFOLDED = 395;

interface Standing {
  slot: number;
  petId: string;
}

/** Where the pets live: their board, the eggs, and those who help. */
export class UIPetMain extends Panel.with({
  fuseNode: UIPetFuse,
  eggList: UIItemsEx,
  /** While automatic merging runs. */
  entrustNode: Node,
  labEntrustDesc: TweenLabWait,
  helpAvatarList: UIItemsEx,
  helpBgTransfrom: Node,
  helpArrowNode: Node,
}) {
  override depth = IPanelDepth.PanelOne;
  private helpFold = true;

  override onShow(game: GameApplication) {
    const { petManager, staticConfig } = game;
    this.fuseNode.onShow(game);
    const eggs = staticConfig.PetEggConfigList.map(({ id }) => ({ type: PetEggType.normal, eggId: id }));
    this.eggList.setData(game, [{ type: PetEggType.freeEgg, eggId: 0 }, ...eggs]);
    this.refreshPetHelpAvatarList();
    // After a reconnection it may be another one.
    this.scope.follow(
      () => petManager.playerPet,
      () => petManager.bindEvent(),
    );
    this.scope.watch(
      () => this.standing,
      (now, before) => this.announceNewPets(now, before),
    );
    this.scope.follow(
      () => petManager.entrustStart.value,
      (isOn) => this.showEntrust(isOn),
    );
    if (!petManager.knowsBoard.value) game.guiManager.pushPanel('UIPetGuide');
  }

  override onHide() {
    this.game.petManager.clearEvent();
  }

  private refreshPetHelpAvatarList() {
    const { petManager, staticConfig } = this.game;
    const rows = Array.from({ length: staticConfig.SettingConfig.petHelpSlotMax }, (_, index) => ({
      slot: petManager.getSlotIdByInfo({ posType: PetPosType.helpBattle, slot: index + 1 }),
    }));
    this.helpAvatarList.setData(this.game, rows);
  }

  private showEntrust(isOn: boolean) {
    const { entrustNode, labEntrustDesc } = this;
    entrustNode.active = isOn;
    labEntrustDesc.desc = UIText.UIPetMain_entrust_desc1;
    labEntrustDesc.labTarget.string = labEntrustDesc.desc;
    if (isOn) labEntrustDesc.playAnim();
    else labEntrustDesc.stopAnim();
  }

  // ---- New pets

  /** Those on cells, then the one in battle. */
  private get standing(): Standing[] {
    const { petManager } = this.game;
    const slots = [...(petManager.playerPet?.petSlots.keys() ?? []), petManager.clientInBattleSlotIdx];
    return slots.flatMap((slot) => {
      const pet = petManager.getPetDataBySlot(slot);
      return pet ? [{ slot, petId: pet.id }] : [];
    });
  }

  /** Tells the board of pets that have come to a free place from nowhere. */
  private announceNewPets(now: Standing[], before: Standing[]) {
    const eventName = PetManagerEvents.newPet;
    for (const { slot, petId } of now) {
      if (before.some((one) => one.slot === slot || one.petId === petId)) continue;
      this.game.petManager.emit(eventName, { eventName, slot });
    }
  }

  // ---- Buttons. While an egg is being opened they do nothing

  private get isHatching() {
    return !!this.game.petManager.openingEgg.value;
  }

  private async open(panel: PanelName) {
    if (!this.isHatching) await this.game.guiManager.pushPanel(panel as 'UIPetAtlas');
  }

  onBtnAtlas() {
    return this.open('UIPetAtlas');
  }

  onBtnFragments() {
    return this.open('UIPetExchangePanel');
  }

  onBtnEntrust() {
    return this.open('UIPetFuseEntrust');
  }

  onBtnHelpPro() {
    return this.open('UIPetHelpAttribute');
  }

  onBtnHelp() {
    return this.open('UIPetGuide');
  }

  onBtnBack() {
    if (!this.isHatching) this.onBtnClosedClick();
  }

  onBtnStopEntrust() {
    this.fuseNode.stopAutoMerge();
    this.game.guiTipsManager.showTips('UIPetFuseEntrust_tips_end');
  }

  onBtnHelpFold() {
    if (this.isHatching) return;
    this.helpFold = !this.helpFold;
    const { fuseNode, helpAvatarList, helpArrowNode, helpBgTransfrom, helpFold } = this;
    tween(helpBgTransfrom)
      .to(0.15, { width: helpFold ? FOLDED : UNFOLDED }, 'sineOut')
      .start();
    helpArrowNode.setScale(helpFold ? 1 : -1, 1);
    helpAvatarList.node.active = helpFold;
    if (helpFold) fuseNode.hideHelpList();
    else fuseNode.showHelpList();
  }
}
