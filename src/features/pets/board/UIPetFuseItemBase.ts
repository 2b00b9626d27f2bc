import { Scope } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDPetData } from '../../../generated/records';
import { View } from '../../../ui/View';
import { PetPosType } from '../PetPosType';

/** A place of the board, by its client slot id. */
export interface PetPlace {
  game: GameApplication;
  slot: number;
}

/** Pets that help are shown smaller. */
const HELP_SCALE = 0.7;

/** What is drawn at a place of the board. */
export class UIPetFuseItemBase extends View {
  protected readonly scope = new Scope(this);
  private _data: PetPlace | null = null;

  override onMade() {
    this.node.once('destroyed', this.scope.dispose, this.scope);
  }

  get data(): PetPlace | null {
    return this._data;
  }

  set data(data: PetPlace | null) {
    this._data = data;
    this.scope.dispose();
    this.dataChanged();
  }

  /** Who stands at this place now. */
  get petData(): GDPetData | null {
    const { data } = this;
    return data?.game.petManager.getPetDataBySlot(data.slot) ?? null;
  }

  protected get scale() {
    const { data } = this;
    return data?.game.petManager.getSlotInfoById(data.slot).posType === PetPosType.helpBattle ? HELP_SCALE : 1;
  }

  dataChanged(): void {}
}
