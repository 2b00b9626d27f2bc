import { ofPlayer } from '../../app/PlayerScope';
import { reportError } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GDAward } from '../../generated/records';
import type { Panel } from '../../ui/Panel';
import { EMItemType, EMValueItemId } from '../enums';
import type { ItemIconInfoExOnly } from '../icons/ItemIconInfoExOnly';
import { getItemRow, isEnchant, isGem } from '../itemRows';
import type { UIShowGetItem2Data } from './UIShowGetItem2Data';
import { UIShowGetItemExs } from './UIShowGetItemExs';
import { UIShowGetItems } from './UIShowGetItems';
import { UIShowGetItems2 } from './UIShowGetItems2';

type Awards = ReadonlyMap<unknown, GDAward>;

/** What the queue asks of a panel. */
type Shown = Pick<Panel, 'closed'> | null;

/** How a feature presents what players win of its own kind, after the panel with everything else. */
export interface RewardShow {
  /** Its items, by their type and, where others share that, by their subtype. */
  type: EMItemType;
  subtype?: number;
  /** Opens the panel for one of them; the next one follows when the player has closed it. */
  present(award: GDAward, showEffect: boolean): Promise<Shown>;
}

/**
 * Presents what the player has won, one panel after the other, wherever he is by then: what asked for it may have closed.
 * Whoever has to know when he has seen all of it, and nothing else, waits:
 *
 *     await game.showRewardManager.showDraw(prizes);
 *     this.cover.active = false;
 */
export class ShowRewardManager {
  /** Runs whenever any obtained-items panel closes. The screen that sets it clears it again. */
  closedUIShowGetItemsPanelFunc: (() => void) | null = null;
  private readonly shows: RewardShow[] = [];
  private readonly last = ofPlayer(() => Promise.resolve());

  constructor(private readonly game: GameApplication) {}

  /** Resolves when the player has seen all that he has won up to now. */
  whenSeen() {
    return this.last.value;
  }

  /**
   * A feature's manager tells how its items are presented, in its constructor:
   *
   *     game.showRewardManager.addShow({
   *       type: EMItemType.Pet,
   *       present: (award) => game.guiManager.pushPanel('UIGetPet', { target: [award] }),
   *     });
   *
   * Shows follow each other in the order of their item types: titles come before pets.
   */
  addShow(show: RewardShow) {
    this.shows.push(show);
    this.shows.sort((a, b) => a.type - b.type);
  }

  /** Awards of one item count as one. With `isShowGold` currencies are listed too: they are the reward. */
  showUIShowGetItems(awards?: Awards | null, isShowGold = false, showTitleEffect = false) {
    const listed = [...(awards?.values() ?? [])].filter((award) => this.isListed(award, isShowGold));
    return this.present(this.merge(listed), this.shows, showTitleEffect);
  }

  /** Every award stands for itself, pets with all others. */
  showUIShowGetItemsNoHeBing(awards?: Awards | null, isShowGold = false, showTitleEffect = false) {
    const listed = [...(awards?.values() ?? [])].filter(
      (award) => this.isListed(award, isShowGold) && award.templateId !== EMValueItemId.SpringPlantValItemId,
    );
    const shows = this.shows.filter(({ type }) => type !== EMItemType.Pet);
    return this.present(listed, shows, showTitleEffect);
  }

  showUIShowGetItemIconExs(target: ItemIconInfoExOnly[]) {
    return this.show(() => this.game.guiManager.pushPanel(UIShowGetItemExs, { target }));
  }

  /** The prizes of a draw, as its wheel shows them. */
  showDraw(list: UIShowGetItem2Data[]) {
    return this.show(() => this.game.guiManager.pushPanel(UIShowGetItems2, { list }));
  }

  /** The piece that waits in the box has a panel of its own, and currencies fly to their counters. */
  private isListed({ templateId, itemId }: GDAward, isShowGold: boolean) {
    const { tempEquipId } = this.game.playerManager;
    if (tempEquipId && tempEquipId === itemId) return false;
    if (isShowGold) return true;
    return templateId !== EMValueItemId.Gold && templateId !== EMValueItemId.Exp && !isEnchant(this.game, templateId);
  }

  /** One award for each item, in the order of the first ones. Gems differ from each other: they stay single, and come last. */
  private merge(awards: GDAward[]) {
    const merged = new Map<number, GDAward>();
    const gems: GDAward[] = [];
    for (const award of awards) {
      const same = merged.get(award.templateId);
      if (isGem(this.game, award.templateId)) gems.push(award);
      else if (same) same.count += award.count;
      else merged.set(award.templateId, Object.assign(new GDAward(), award));
    }
    return [...merged.values(), ...gems];
  }

  private async present(awards: GDAward[], shows: RewardShow[], showEffect: boolean) {
    const own = new Map<RewardShow, GDAward[]>(shows.map((show) => [show, []]));
    const target: GDAward[] = [];
    for (const award of awards) {
      const { type, subtype } = getItemRow(this.game, award.templateId);
      const show = shows.find((one) => one.type === type && (one.subtype ?? subtype) === subtype);
      (own.get(show!) ?? target).push(award);
    }
    const turns: Promise<void>[] = [];
    if (target.length > 0) turns.push(this.show(() => this.game.guiManager.pushPanel(UIShowGetItems, { target })));
    for (const [show, awards] of own) {
      for (const award of awards) turns.push(this.show(() => show.present(award, showEffect)));
    }
    await Promise.all(turns);
  }

  /**
   * Opens a panel that has to reach the player, such as the result of a round, when he has seen what came before it.
   * Resolves when he has closed it, or has left the game:
   *
   *     await game.showRewardManager.show(() => guiManager.pushPanel('UIHuntingResult', result));
   */
  show(open: () => Promise<Shown>): Promise<void> {
    const { player } = this;
    const turn = this.last.value.then(async () => {
      if (!player || player !== this.player) return;
      // One that fails doesn't take the next ones with it.
      try {
        const panel = await open();
        await panel?.closed.promise;
      } catch (error) {
        reportError(error);
      }
    });
    this.last.value = turn;
    return turn;
  }

  private get player() {
    return this.game.rootModel.player;
  }
}
