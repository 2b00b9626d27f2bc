import type { GDAward } from '../../generated/records';

/** What happens on the board, to be played there one after the other. */
export enum PetManagerEvents {
  newPet = 'newPet',
  mergePet = 'mergePet',
  upgradePet = 'upgradePet',
  movePet = 'movePet',
  petInBattle = 'petInBattle',
  petDownBattle = 'petDownBattle',
  playSpine = 'playSpine',
  mysteryUse = 'mysteryUse',
  petInHelp = 'petInHelp',
  petDownHelp = 'petDownHelp',
  moveInHelp = 'moveInHelp',
}

/** From one place to another; all places are client slot ids. */
interface Way {
  fromSlot: number;
  toSlot: number;
}

interface Payloads {
  newPet: { slot: number };
  mergePet: Way & { awards: Map<number, GDAward> };
  upgradePet: Way & {
    oldLevel: number;
    oldExp: number;
    newLevel: number;
    newExp: number;
    awards: Map<number, GDAward>;
  };
  movePet: Way;
  /** The cell that the pet came from. */
  petInBattle: { slot: number };
  /** The cell that it went to. */
  petDownBattle: { slot: number };
  /** Plays an effect over a place. */
  playSpine: { slot: number; resName: string; actionName: string; loop: boolean };
  mysteryUse: Way;
  petInHelp: Way;
  petDownHelp: Way;
  moveInHelp: Way;
}

/** One event as the board gets it: it knows it by `eventName`. */
export type PetEvent<E extends PetManagerEvents = PetManagerEvents> = {
  [Name in E]: { eventName: Name } & Payloads[Name];
}[E];

export type PetEventArguments = { [E in PetManagerEvents]: [event: PetEvent<E>] };
