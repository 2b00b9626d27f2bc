import { gunzipSync } from 'fflate';
import { Debuger } from '../../app/Debuger';
import { download } from '../../app/download';
import { StringUtil } from '../../app/StringUtil';
import { CDN_ADDRESS } from '../../app/settings';
import { UIText } from '../../app/UIText';
import { escapeRichText, reportError } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import {
  type EMBattleTeamSide,
  EMEquipSlot,
  type GDAward,
  type GDBattleAction,
  type GDBattleCharacter,
  GDBattleReport,
} from '../../generated/records';
import { summaryProperties } from '../../items/attributes/attributeSummaries';
import { BattleInfo, EMBattleIndex } from './BattleInfo';
import { fightGold } from './fightGold';
import type { MakePetFigure } from './figures/PetFigure';
import type { GuildBossResult } from './openBattleResult';

const LOG = '[downBattleReport]';

const MOUNT_PARTS = ['_tail', '_leg1', '_leg2', '_body2', '_body1', '_neck', '_head'];
/** What the pictures of a slot's item are called after its icon. */
const WORN_PARTS = [
  [EMEquipSlot.Wing, ['']],
  [EMEquipSlot.Weapon, ['_weapon']],
  [EMEquipSlot.Shield, ['_shield']],
  [EMEquipSlot.Helmet, ['_head', '_leg', '_arm']],
  [EMEquipSlot.Armor, ['_body']],
] as const;

/** What playbacks, result panels and the features that fight have in common. */
export class BattleManager {
  /** Runs when a playback of the first kind has closed. */
  closedUIBattlePanelFunc: (() => void) | null = null;
  /** Makes the figures of pets; their feature sets it. */
  makePetFigure!: MakePetFigure;
  /** Opens what follows a fight against the guild's boss; its feature sets it. */
  openGuildBossResult: ((data: GuildBossResult) => void) | null = null;

  report: GDBattleReport | null = null;
  otherNameColor = '<color=#166FB3>{0}</c>';
  meNameColor = '<color=#429F3B>{0}</c>';
  readonly speed = 1;
  /** Rows of the text log by round. */
  readonly showMap = new Map<number, BattleInfo[]>();
  /** All rows of the text log. */
  newlist: BattleInfo[] = [];
  readonly playersSideMap = new Map<string, EMBattleTeamSide>();
  readonly playersMap = new Map<string, GDBattleCharacter>();

  constructor(private readonly game: GameApplication) {}

  clear() {
    for (const map of [this.showMap, this.playersMap, this.playersSideMap]) map.clear();
    this.report = null;
    this.newlist = [];
  }

  // ---- A report in words

  setData(report: GDBattleReport) {
    this.clear();
    this.report = report;
    for (const [side, team] of report.teams) {
      for (const id of team?.characters.values() ?? []) {
        this.playersSideMap.set(id, side);
        const character = report.characters.get(id);
        if (character) this.playersMap.set(id, character);
      }
    }
    for (const [, action] of [...report.actions].sort(([a], [b]) => a - b)) if (action) this.tell(action);
  }

  private tell(action: GDBattleAction) {
    const name = (id: string) => {
      const character = this.getPlayer(id);
      return character ? this.getPlayerName(character) : '';
    };
    const { source, target, damage, suck, effectHp, isDodge } = action;
    const parts = [StringUtil.stringFormat(UIText.UIBattle_logAct, name(source), name(target))];
    if (isDodge) parts.push(UIText.UIBattle_logDodge);
    if (damage) parts.push(StringUtil.stringFormat(UIText.UIBattle_logDamage, damage));
    if (suck || effectHp) parts.push(StringUtil.stringFormat(UIText.UIBattle_logHeal, suck + effectHp));
    const row = new BattleInfo(action.index, parts.join(UIText.UIBattle_logComma), action);
    this.newlist.push(row);
    this.showMap.set(row.index, [...(this.showMap.get(row.index) ?? []), row]);
  }

  getPlayer(id: string) {
    return this.playersMap.get(id);
  }

  /** As rich text, coloured by whose it is. */
  getPlayerName({ isMonster, monsterTemplateId, isPet, petTemplateId, playerUserInfo }: GDBattleCharacter) {
    const { game, otherNameColor } = this;
    const { staticConfig } = game;
    const colour = (template: string, name: string) => StringUtil.stringFormat(template, escapeRichText(name));
    if (isMonster) {
      const row = staticConfig.getMonsterConfigById(monsterTemplateId);
      return colour(otherNameColor, row?.name ?? '');
    }
    if (isPet) return colour(otherNameColor, staticConfig.getPetConfigById(petTemplateId)?.name ?? '');
    const info = game.tesselManager.getEntity(playerUserInfo);
    if (info && info.id === game.rootModel.player?.id) return colour(this.meNameColor, UIText.UIBattle_you);
    return colour(otherNameColor, game.playerManager.getPlayerName(info ?? null));
  }

  /** The last rows: who won and what it brought, and the new level. Needs `setData` of the same report. */
  calculationAddRewardAndLevelUp(
    report: GDBattleReport,
    awards: ReadonlyMap<unknown, GDAward> | null,
    levelUpgraded: boolean,
  ): BattleInfo[] {
    const { game } = this;
    const rewards = [...(awards?.values() ?? [])].map(({ templateId, count }) => {
      const row = game.staticConfig.getItemConfigById(templateId);
      return `${row?.name ?? ''}+${count}`;
    });
    const myId = game.rootModel.getMyUserInfo()?.id;
    const me = [...report.characters.values()].find(
      (one) =>
        one &&
        !one.isMonster &&
        !one.isPet &&
        myId !== undefined &&
        game.tesselManager.getEntity(one.playerUserInfo)?.id === myId,
    );
    const hasWon = me !== undefined && this.playersSideMap.get(me.id) === report.winner;
    const outcome = hasWon ? UIText.UIBattle_youWon : UIText.UIBattle_youLost;
    const result = new BattleInfo(
      EMBattleIndex.Result,
      rewards.length ? `${outcome}, ${rewards.join(' , ')}` : outcome,
    );
    result.resultIsWin = hasWon;
    return levelUpgraded ? [result, new BattleInfo(EMBattleIndex.LevelUp, UIText.UIBattle_levelUp)] : [result];
  }

  // ---- What a fight is worth

  /** Gold of one fight in the arena, by the player's score. */
  getFightGold() {
    const { playerManager, staticConfig } = this.game;
    return fightGold(staticConfig.SettingConfig, playerManager.battleScore, summaryProperties(this.game));
  }

  // ---- Playing back

  /** The pictures that the figures of a report wear, each once. */
  getAltasIconList(report: GDBattleReport | null): string[] {
    const { playerManager, staticConfig } = this.game;
    const names: string[] = [];
    for (const character of report?.characters?.values() ?? []) {
      if (!character || character.isPet) continue;
      const worn = (slot: EMEquipSlot) => playerManager.getEquipByBattlePlayerEMEquipSlot(slot, character);
      const mount = staticConfig.getMountsConfigById(worn(EMEquipSlot.Mounts)?.id ?? 0);
      if (mount) names.push(...MOUNT_PARTS.map((part) => mount.skeleton + part));
      for (const [slot, parts] of WORN_PARTS) {
        const item = worn(slot);
        const bundle = item?.resBundle ? `,${item.resBundle}` : '';
        if (item) names.push(...parts.map((part) => item.icon + part + bundle));
      }
    }
    return [...new Set(names)];
  }

  /** All parts of them, and of what they ride. */
  picturesOfMonsters(report: GDBattleReport): string[] {
    const { staticConfig } = this.game;
    const monsters = [...report.characters.values()].flatMap(
      (character) => (character?.isMonster && staticConfig.getMonsterConfigById(character.monsterTemplateId)) || [],
    );
    const names = monsters.flatMap(({ weapon, shield, head, leg, arm, body, horse }) => [
      ...[weapon, shield, head, leg, arm, body],
      ...MOUNT_PARTS.map((part) => horse + part),
    ]);
    return [...new Set(names)];
  }

  /** Leads back to the screen that the fight was started from. */
  closedUIBattlePanel() {
    // Also the fight that lies under its own replay.
    this.game.guiManager.closePanels('UIBattlePanel', 'UIBattleNewPanel');
  }

  // ---- Stored battles

  /** Null when there is nothing to play, for whatever reason. */
  async downLoadBattleReport(url: string): Promise<GDBattleReport | null> {
    let file: Uint8Array;
    try {
      let received = 0;
      file = await download(CDN_ADDRESS + url, (length) => {
        received += length;
        Debuger.LogContent(`${LOG} progress:`, received);
      });
    } catch (error) {
      console.warn(`${LOG} error bf empty:`, error);
      return null;
    }
    try {
      const data = gunzipSync(file);
      const report = new GDBattleReport();
      report.__unmarshal(data, true);
      Debuger.LogContent(`${LOG} ori bf:`, file);
      Debuger.LogContent(`${LOG} unzipData:`, data);
      Debuger.LogContent(`${LOG} report:`, report);
      return report;
    } catch (error) {
      reportError(error, `${LOG} error:`);
      return null;
    }
  }
}
