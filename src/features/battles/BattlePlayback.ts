import { EMBundleName } from '../../app/EMBundleName';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import {
  Button,
  DESIGN,
  guarded,
  Label,
  loadPicturesOf,
  Node,
  type Point,
  reportError,
  type SkeletonData,
  stopTweens,
  tween,
} from '../../engine';
import { EMBattleTeamSide, type GDBattleCharacter, type GDBattleReport } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { UITools } from '../../ui/UITools';
import { plainPictures } from '../profile/plainPictures';
import { LandscapeView } from './chapters/LandscapeView';
import { EMBattleType } from './EMBattleType';
import { petOf } from './figures/FighterFigure';
import { BATTLE_WORDS, wordEnding } from './figures/FloatingText';
import type { UIBattleRoleItem } from './figures/UIBattleRoleItem';
import { GuildBossBar } from './GuildBossBar';
import { type Awards, openBattleResult, type PvpScores } from './openBattleResult';
import { ScreenEffect } from './ScreenEffect';

/** What both kinds of playbacks are given. */
export interface PlaybackData {
  type: EMBattleType;
  report: GDBattleReport;
  /** The fight has raised the player's level. */
  levelUpgraded: boolean;
  awards: Awards | null;
  pvpRespRevenge: PvpScores | null;
}

export type TeamMap<F> = Map<string, { item: F; index: number }>;

const OUT_OF_SIGHT = 2000;

/** Seconds for which a heavy blow holds up whoever strikes. */
const IMPACT = 0.08;

/** From the middle of a fighter to his edge, about. */
const BREADTH = 95;

/** Seconds for which nobody asks why nothing happens. */
const BLINK = 0.25;

/** Seconds that no step of a fight takes, and for which nobody waits for its pictures. */
const PATIENCE = 6;

/** The field on which a battle is played back: who fights there, and how it ends. */
export abstract class BattlePlayback<F extends UIBattleRoleItem = UIBattleRoleItem> extends Panel.with({
  lab_bout: Label,
  /** Shakes with heavy blows. */
  box_field: Node,
  /** Covers the arena when the fight is elsewhere. */
  landscape: LandscapeView,
  box_roleParent: Node,
  /** Above the others: whoever acts. */
  box_attackRoleePerson: Node,
  btn_jump: Button,
  box_boss: GuildBossBar,
  /** Shown while a finished battle is replayed. */
  img_playback: Node,
  se_screenEffect: ScreenEffect,
}) {
  override depth = IPanelDepth.PanelOne;

  report!: GDBattleReport;
  allDamage = 0;
  /** Key of the step that is being played. */
  battleBoutIndex = 0;
  /** Nothing that is still to come may act any more. */
  isOver = false;
  readonly battleTeamMap = new Map<string, F>();
  /** Per side: the figures by their characters, with the numbers of their stand points. */
  readonly leftTeamMap: TeamMap<F> = new Map();
  readonly rightTeamMap: TeamMap<F> = new Map();
  playerNode: F | null = null;
  sourceItem: F | null = null;

  protected abstract readonly playback: PlaybackData;
  /** The class of its fighters. */
  protected abstract readonly fighter: (new () => F) & { prefabUrl: string };
  /** Plays from the first step to the last. */
  protected abstract play(): Promise<void>;
  /** What follows the playback. */
  abstract battleOver(): void;
  /** Runs when the panel has closed, whatever closed it; but not when the player has left the game. */
  protected abstract onClosed(): void;

  /** Gets everything ready, and plays. However that goes, the player gets to what follows. */
  protected async begin(fewestAwards: number) {
    const { game } = this;
    const { type, report, awards } = this.playback;
    this.report = report;
    this.closed.promise.then(() => this.afterClose());
    UITools.AddButtonEvent(this.btn_jump, this.onBtnJumpClick, this, true, game);
    await this.waitForFighters();
    if (type === EMBattleType.GuildBoos && !this.isOver) {
      this.box_boss.begin({ game, awards: awards ?? new Map(), fewestAwards, onFinished: () => this.finish() });
    }
    if (!this.isOver) await this.play();
    this.finish();
  }

  /** The field is empty until then; when that takes a moment, the player reads why. */
  private async waitForFighters() {
    const { lab_bout, game } = this;
    const firstRound = StringUtil.stringFormat(UIText.UIBattle_round, 1);
    lab_bout.string = firstRound;
    const askForPatience = () => {
      lab_bout.string = game.multilingualManager.pleaseWait;
    };
    this.scheduleOnce(askForPatience, BLINK);
    await this.inTime(() => this.preload());
    this.unschedule(askForPatience);
    if (!this.isOver) lab_bout.string = firstRound;
  }

  /** Everything that the fight needs, so that nobody appears in parts and nothing comes late. */
  private async preload() {
    const { assetsManager, battleManager, effectManager } = this.game;
    const words = BATTLE_WORDS.map((name) => name + wordEnding(this.game));
    const ofFighters = [
      ...battleManager.getAltasIconList(this.report),
      ...battleManager.picturesOfMonsters(this.report),
    ];
    const pictures = [...words, ...Object.values(plainPictures), ...ofFighters].map(async (entry) => {
      const [name, bundle] = entry.split(',');
      const frame = await assetsManager.getSpriteFrame(name, bundle);
      await frame?.load();
    });
    const effects = this.effects().map(async ({ effect, bundle }) => {
      if (!effect) return;
      const skin = await new Promise<SkeletonData | null>((resolve) => {
        effectManager.getEffect(effect, resolve, bundle);
      });
      if (skin) await loadPicturesOf(skin);
    });
    await Promise.all([...pictures, ...effects]);
  }

  /** The effects that will be seen; those without a name are none. */
  protected effects(): { effect: string; bundle?: string }[] {
    const pets = [...this.report.characters.values()].flatMap(
      (character) => (character && petOf(this.game, this.playback.type, character)) ?? [],
    );
    const ofPets = pets.flatMap(({ battleName, db }) => [battleName, db]);
    return [
      { effect: 'se_stun' },
      { effect: 'se_ghost' },
      ...ofPets.map((effect) => ({ effect, bundle: EMBundleName.Pet })),
    ];
  }

  // ---- The fighters

  /** On tall screens the fighters fill the field as they do on others, as far as everybody stays on the screen. */
  protected comeClose(stands: readonly Point[]) {
    const outermost = Math.max(...stands.map(({ x }) => Math.abs(x)));
    const most = DESIGN.width / 2 / (outermost + BREADTH);
    this.box_field.setScale(Math.max(1, Math.min(this.node.height / DESIGN.height, most)));
  }

  /** Puts a fighter onto the field, on the stand point of that number. */
  protected async addFighter(character: GDBattleCharacter, side: EMBattleTeamSide, index: number, place: Point) {
    const { game, box_roleParent } = this;
    const figure = await game.itemIconTemplateManager.addView(this.fighter, this.fighter.prefabUrl, box_roleParent);
    // Until it is dressed it waits outside.
    figure.node.x = OUT_OF_SIGHT;
    await figure.setData(game, this.playback.type, character);
    if (!figure.isValid || this.isOver) return;
    if (character.playerId !== '' && character.playerId === game.rootModel.player?.id) this.playerNode = figure;
    figure.playerIcon.active = figure === this.playerNode;
    figure.setNodePosition(place, side);
    this.battleTeamMap.set(character.id, figure);
    this.teamOf(side).set(character.id, { item: figure, index });
    this.sortByDepth();
    figure.starRunEntrance();
  }

  protected teamOf(side: EMBattleTeamSide) {
    return side === EMBattleTeamSide.Left ? this.leftTeamMap : this.rightTeamMap;
  }

  /** Who stands further down is nearer. */
  private sortByDepth() {
    const figures = [...this.battleTeamMap.values()].filter(({ node }) => node.parent === this.box_roleParent);
    figures.sort((a, b) => b.starPos.y - a.starPos.y);
    for (const [index, { node }] of figures.entries()) node.siblingIndex = index;
  }

  /** Who acts stands before all others, until somebody else does or nobody. */
  protected setSource(figure: F | null) {
    if (figure === this.sourceItem) return;
    this.sourceItem = figure;
    for (const { node } of this.battleTeamMap.values()) if (node.isValid) node.setParent(this.box_roleParent);
    this.sortByDepth();
    if (figure) this.bringForward(figure);
  }

  /** Whoever is struck is seen, with the numbers on him, before the one who strikes. */
  protected bringForward({ node }: UIBattleRoleItem) {
    if (node.parent !== this.box_attackRoleePerson) node.setParent(this.box_attackRoleePerson);
  }

  // ---- Steps

  protected wait(ms: number): Promise<void> {
    return new Promise((resolve) => this.scheduleOnce(() => resolve(), ms / 1000));
  }

  /** Plays one step. One that can't be played, or that doesn't end, doesn't hold up the others. */
  protected async playStep(step: () => Promise<unknown>) {
    const ended = await this.inTime(step);
    if (!ended && !this.isOver) reportError(new Error(`Step ${this.battleBoutIndex} of a battle doesn't end`));
  }

  /** Waits for some work, but not for ever. False when it wasn't done in time. */
  private inTime(work: () => Promise<unknown>): Promise<boolean> {
    return new Promise((resolve) => {
      const giveUp = () => resolve(false);
      this.scheduleOnce(giveUp, PATIENCE);
      const done = () => {
        this.unschedule(giveUp);
        resolve(true);
      };
      // What a fight needed that has been left is nobody's fault.
      const report = (error: unknown) => this.isOver || reportError(error);
      Promise.resolve().then(work).catch(report).then(done);
    });
  }

  /** A heavy blow: whoever strikes hangs in it for a moment, and the field trembles. */
  protected shake(units: number) {
    this.sourceItem?.box_player.pause(IMPACT);
    const { box_field } = this;
    stopTweens(box_field);
    const shaking = tween(box_field);
    for (const part of [1, -0.8, 0.55, -0.35, 0.15]) shaking.to(0.045, { x: units * part, y: -units * 0.6 * part });
    shaking.to(0.04, { x: 0, y: 0 }).start();
  }

  /** Those who are left of the winners jump for joy. */
  protected cheer() {
    for (const { item } of this.teamOf(this.report.winner).values()) if (item.hp > 0) item.cheer();
  }

  /** Counts what the guild's boss has lost. */
  protected countDamage(damage: number) {
    if (this.playback.type !== EMBattleType.GuildBoos || damage <= 0) return;
    this.box_boss.playerAccackDamage += damage;
    this.box_boss.showAttackDamageImgPro();
  }

  // ---- The end

  /** Ends the playback, whoever wants it: the last step, the player, the boss's last level, the panel's closing. */
  private endPlayback() {
    if (this.isOver) return false;
    this.isOver = true;
    for (const figure of this.battleTeamMap.values()) figure.isPKOver = true;
    return true;
  }

  protected finish() {
    if (this.endPlayback()) this.battleOver();
  }

  onBtnJumpClick() {
    this.finish();
  }

  override onHide() {
    this.endPlayback();
  }

  protected openResult(awards: Awards, splitsGoods: boolean) {
    const { type, report, pvpRespRevenge } = this.playback;
    openBattleResult(this.game, {
      type,
      report,
      awards,
      pvpRespRevenge,
      damage: this.allDamage,
      splitsGoods,
      closePanel: () => this.onBtnClosedClick(),
    });
  }

  private afterClose() {
    const { guiManager, soundManager, staticConfig } = this.game;
    soundManager.palyMusic(staticConfig.SoundConfig.bgm_main);
    if (guiManager.uimain) guarded(() => this.onClosed());
  }
}
