/*
 * Shows who has won, the two opponents and the awards. `onShow` stores the data first, because the
 * methods behind it read everything from `showData`. `showSides` then picks one of two pairs of
 * views, and `fighterOf` finds the leader of each side in the report, from whom name and avatar
 * are taken. Closing informs the opener and the battle manager, while the offer after a defeat
 * waits for `onHide`.
 */
import { Button, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide, type GDBattleCharacter, type GDBattleReport } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import type { Awards, PvpScores } from '../openBattleResult';
import { Outcome } from './Outcome';
import { offerFirstRecharge } from './offerFirstRecharge';
import { showAwards } from './showAwards';
import { UIBattlePVPResultItem } from './UIBattlePVPResultItem';
import { UIBattlePVPResultPlayerItem } from './UIBattlePVPResultPlayerItem';

export interface BattlePVPResultData {
  gdBattleReport: GDBattleReport;
  /**
   * Null when there are no scores to show, which also helps to decide which pair of views appears.
   */
  respRevenge: PvpScores | null;
  award: Awards | null;
  winner: EMBattleTeamSide;
  closePanel(): void;
  /** Plays the report back. */
  lookBattlePlayback?: () => void;
}

const { Left, Right } = EMBattleTeamSide;

/** The outcome of a fight against a player, or over what players fight for. */
export class UIBattlePVPResult extends Panel.with({
  objWin: Outcome,
  objLose: Outcome,
  // Both sides, with their scores or without.
  leftPlayer: UIBattlePVPResultPlayerItem,
  rightPlayer: UIBattlePVPResultPlayerItem,
  leftPlaybackPlayer: UIBattlePVPResultItem,
  rightPlaybackPlayer: UIBattlePVPResultItem,
  btn_playback: Button,
  lab_award: Node,
  /** Up to four awards, and more of them. */
  UIItemsEx_XiaoYu4: UIItemsEx,
  UIItemsEx: UIItemsEx,
}) {
  override depth = IPanelDepth.PanelThree;
  private showData!: BattlePVPResultData;

  override onShow(game: GameApplication, data: BattlePVPResultData) {
    this.showData = data;
    const isWon = data.winner === Left;
    this.objWin.setShown(game, isWon);
    this.objLose.setShown(game, !isWon);
    this.lab_award.active = isWon && data.award !== null && data.award.size > 0;
    if (isWon && data.award) showAwards(game, this.UIItemsEx_XiaoYu4, this.UIItemsEx, data.award);
    // Only a caller that hands over a playback gets the button.
    this.btn_playback.node.active = data.lookBattlePlayback !== undefined;
    this.showSides();
  }

  private showSides() {
    const { lookBattlePlayback, respRevenge } = this.showData;
    // The plain pair appears only if there is a playback and no scores. Without a playback the
    // other pair is used even when scores are null, and then its score row is hidden.
    const hasScores = !lookBattlePlayback || respRevenge !== null;
    // Each pair lies in the same place as the other, so exactly one of them may be active.
    for (const side of [this.leftPlayer, this.rightPlayer]) side.node.active = hasScores;
    for (const side of [this.leftPlaybackPlayer, this.rightPlaybackPlayer]) side.node.active = !hasScores;
    if (hasScores) this.showScores(respRevenge);
    else {
      this.leftPlaybackPlayer.updateItem(this.game, this.describe(this.fighterOf(Left)));
      this.rightPlaybackPlayer.updateItem(this.game, this.describe(this.fighterOf(Right)));
    }
  }

  private showScores(scores: PvpScores | null) {
    const { game } = this;
    const showScore = scores !== null;
    // With null scores all four are 0. They are still written into the labels, but `showScore`
    // keeps the row out of sight.
    const { battleScore = 0, gotBattleScore = 0, enemyBattleScore = 0, enemyGotBattleScore = 0 } = scores ?? {};
    // The order of this array decides who is left and who is right.
    const [left, right] = [Left, Right].map((side) => this.userOf(this.fighterOf(side)));
    this.leftPlayer.updateItem(game, { player: left, showScore, score: battleScore, changed: gotBattleScore });
    this.rightPlayer.updateItem(game, {
      player: right,
      showScore,
      score: enemyBattleScore,
      changed: enemyGotBattleScore,
    });
  }

  /** Who leads a side; pets follow. */
  private fighterOf(side: EMBattleTeamSide) {
    const { teams, characters } = this.showData.gdBattleReport;
    // Teams hold only ids, in the order of their places; the fighters themselves are in
    // `characters`. A missing team gives an empty list, and an id without a fighter gives
    // undefined, which the search below passes over.
    const team = [...(teams.get(side)?.characters.values() ?? [])].map((id) => characters.get(id));
    return team.find((character) => character && !character.isPet);
  }

  /**
   * Takes undefined too, so that a side without a fighter needs no check of its own by the
   * callers.
   */
  private userOf(character: GDBattleCharacter | undefined) {
    return this.game.tesselManager.getEntity(character?.playerUserInfo ?? '');
  }

  private describe(character: GDBattleCharacter | undefined) {
    // Monsters have no user behind them: their name and icon come from the static configuration.
    // If nothing is found there, or no user below, both strings are empty.
    if (character?.isMonster) {
      const monster = this.game.staticConfig.getMonsterConfigById(character.monsterTemplateId);
      return { avatar: monster?.icon ?? '', name: monster?.name ?? '' };
    }
    const user = this.userOf(character);
    return { avatar: user?.avatar ?? '', name: user?.name ?? '' };
  }

  /** The result stays open under the playback. */
  onBtnPlaybackClick() {
    this.showData.lookBattlePlayback?.();
  }

  override onBtnClosedClick() {
    // The opener's callback runs first, while the panel is still there; the panel's own closing
    // comes last.
    this.showData.closePanel();
    this.game.battleManager.closedUIBattlePanel();
    super.onBtnClosedClick();
  }

  override onHide() {
    // Made here and not in the button's handler, so the offer isn't tied to that one way of
    // closing.
    offerFirstRecharge(this.game, this.showData.winner);
  }
}
