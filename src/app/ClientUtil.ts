import { cbc } from '@noble/ciphers/aes.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { Defer, loadRemotePicture, type Node, reportError } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { AskedAlready } from '../net/AskedAlready';
import { AttributeItemData } from './AttributeItemData';
import { numberText } from './amounts';
import { Debuger } from './Debuger';
import type { Row } from './data';
import { LanguageType } from './LanguageType';
import { MathUtil } from './MathUtil';
import { StringDefine } from './StringDefine';
import { StringUtil } from './StringUtil';
import { TimeUtil, withUnit } from './TimeUtil';
import { UIText } from './UIText';

/** An attribute of a piece of equipment, as the server sends it. */
interface Property {
  type: number;
  value: number;
}

/** How an attribute's values are shown; the `type` column of its row. */
const PLAIN_NUMBER = 1;
const PERCENTAGE = 2;
/** Attributes that are shown as whole numbers. */
const WHOLE_NUMBERS = [1, 2, 3, 4, 331, 332, 333];
/** Speed, health, attack and defence. */
const BASE_ATTRIBUTES = [1, 2, 3, 4];

/** Of large counts. */
const ENGLISH_UNITS = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

/** Helpers that every feature uses. */
export class ClientUtil {
  /** The application object of this run. */
  static game: GameApplication;

  // ---- Requests

  /**
   * Does `func`, a request as a rule. When it fails, the player reads why (never on a lost connection, nor when the same
   * has been asked already) and `failfunc` is called once, with the server's error code if there is one.
   */
  static async sendMessage(
    func: () => Promise<unknown>,
    failfunc?: (code?: string) => void,
    funcName = '',
    isShowPanel = false,
  ) {
    if (funcName) Debuger.LogWorning(funcName);
    try {
      await func();
    } catch (error) {
      // Without a reason: somebody has told the player already.
      const reason = error instanceof AskedAlready ? undefined : error;
      if (reason !== undefined) reportError(reason);
      const code = reason instanceof Error ? reason.message : undefined;
      // While the client brings the player back, the server doesn't know him yet.
      if (code && !ClientUtil.game?.rootModel?.reconnecting) {
        const goesOn = await ClientUtil.showRefusal(code, isShowPanel);
        if (goesOn) Debuger.LogError(`错误码_${code}`);
      }
      failfunc?.(code);
    }
  }

  /** False when the player cancelled the dialog. */
  private static async showRefusal(code: string, isShowPanel: boolean) {
    const reason = ClientUtil.game?.staticConfig?.getErrorCodeStringConfigById(code)?.cn;
    if (!reason || code === 'NETWORK_ERROR') return true;
    const { guiManager } = ClientUtil.game;
    if (isShowPanel) {
      return guiManager.showConfirmWithTitle({
        textTitle: UIText.tishi,
        richTextDesc: reason,
        useDefalutStyleDesc: true,
        hideCloseBtn: true,
      });
    }
    guiManager.showTips(reason);
    return true;
  }

  /**
   * Nothing while the player is in the game, else a promise of his return after a lost connection. When he leaves
   * instead it never resolves: what waits for it ends with him.
   */
  static waitConnect(): Promise<void> | undefined {
    const { playerScope, rootModel } = ClientUtil.game;
    if (rootModel.isInGame) return;
    const back = new Defer();
    playerScope.listen(rootModel, 'reconnect', () => back.resolve());
    return back.promise;
  }

  /** What logins and invitations send along on WeChat; empty on every other host. */
  static async computeShareKey(loginData: string) {
    const result = { encryptLogin: '', versionLogin: -1, activityKey: '', shareIv: '', shareEncryptedData: '' };
    const { platform } = ClientUtil.game;
    if (platform.type !== 'WECHAT') return result;

    const { encryptKey, version, iv } = await platform.getLastUserKey();
    if (encryptKey) {
      const digest = bytesToHex(sha1(utf8ToBytes(loginData)));
      result.encryptLogin = bytesToHex(cbc(utf8ToBytes(encryptKey), utf8ToBytes(iv)).encrypt(utf8ToBytes(digest)));
      result.versionLogin = version;
    }

    const ticket = await platform.decodeShareTicket();
    if (ticket.valid) {
      result.shareIv = ticket.iv;
      result.shareEncryptedData = ticket.encryptedData;
      result.activityKey = ticket.activityKey;
    }
    return result;
  }

  // ---- Times

  /** How long ago something was, or how long it takes, in its largest unit. `time` in seconds. */
  static timeToText(time: number, text = '前', showSecond = false) {
    const suffix = text === '前' ? UIText.qian : text;
    if (time < 60) return showSecond ? TimeUtil.inSeconds(time) + suffix : UIText.just;
    if (time < 3600) return withUnit(Math.floor(time / 60), UIText.minute) + suffix;
    if (time < 86400) return withUnit(Math.floor(time / 3600), UIText.hour) + suffix;
    const days = Math.floor(time / 86400);
    if (days < 30) return withUnit(days, UIText.day) + suffix;
    const months = Math.floor(days / 30);
    if (months >= 12) return UIText.oneyears + suffix;
    if (months >= 6) return UIText.halfyears + suffix;
    return withUnit(months, UIText.geMonth) + suffix;
  }

  /** Minutes and seconds of a duration in seconds: 62:05. */
  static getSecondTime(num: number) {
    return TimeUtil.formatTimeFenAndMiao(num);
  }

  /** Hundreds (with all that lies above), tens and units. */
  static getNumSplit(num: number) {
    const bai = Math.floor(num / 100);
    const shi = Math.floor((num - 100 * bai) / 10);
    return { bai, shi, ge: num - 100 * bai - 10 * shi };
  }

  /** Date and time in the device's zone: 2026-01-05 12:00:00. */
  static getTImerData(time: number) {
    return StringUtil.formatDate(time, 'yyyy-MM-dd hh:mm:ss');
  }

  /** The time of day of a cron text that begins with the seconds. */
  static cronChangeDate(str: string | undefined) {
    if (!str) return { hour: 0, min: 0, second: 0 };
    const [second, min, hour] = str.split(' ').map(Number);
    return { hour, min, second };
  }

  // ---- Attributes

  static formatPropertyValueByData(data: Pick<Row<'Attribute'>, 'id' | 'type'>, value: number) {
    if (data.type === PLAIN_NUMBER && WHOLE_NUMBERS.includes(data.id)) return numberText(ClientUtil.wholeValue(value));
    return ClientUtil.formatPropertyValueByValue(data.type, value);
  }

  /** What the player sees of an attribute that counts in whole numbers. */
  static wholeValue(value: number) {
    return Math.floor(MathUtil.withoutNoise(value));
  }

  static formatGuildBattleShowValueByData(data: Pick<Row<'Attribute'>, 'id' | 'type'>, value: number) {
    return ClientUtil.formatPropertyValueByData(data, value);
  }

  static formatPropertyValueByValue(type: number, value: number) {
    return type === PERCENTAGE
      ? `${MathUtil.getDecimalPlaces(value * 100)}%`
      : numberText(MathUtil.withoutNoise(value));
  }

  static formatPropertyValueById(attributeId: number, value: number) {
    const row = ClientUtil.game.staticConfig.getAttributeConfigById(attributeId);
    return ClientUtil.formatPropertyValueByData(row ?? { id: attributeId, type: PLAIN_NUMBER }, value);
  }

  /** The twelve worn slots in display order. */
  static getEquipTypeList() {
    return [...StringDefine.huntingEquipTypeIds];
  }

  /** Values by attribute in display order: the four that every piece has, and the special ones. */
  static getEquipPros(properties: ReadonlyMap<unknown, Property>) {
    const { staticConfig } = ClientUtil.game;
    const place = ({ type }: Property) => staticConfig.getAttributeConfigById(type)?.showOrder ?? Number.MAX_VALUE;
    const base = new Map<number, number>();
    const special = new Map<number, number>();
    for (const property of [...properties.values()].sort((a, b) => place(a) - place(b))) {
      const group = BASE_ATTRIBUTES.includes(property.type) ? base : special;
      group.set(property.type, property.value);
    }
    return { base, special };
  }

  static getWingPros(properties: ReadonlyMap<unknown, Property>) {
    const values = new Map([...properties.values()].map(({ type, value }) => [type, value]));
    return [...values].map(([type, value]) => new AttributeItemData(type, value));
  }

  // ---- Texts

  /** The numbers of "1|2|3"; empty parts are left out. */
  static getNumList(str: string, char = '|') {
    return str.split(char).filter(Boolean).map(Number);
  }

  /** The colour of "255|200|0", with an optional alpha. */
  static getColor(str: string, char = '|') {
    const parts = str.split(char).slice(0, 4).map(Number);
    return parts.length < 3 ? undefined : `#${parts.map(toHexByte).join('')}`;
  }

  /** The colour of 0xrrggbb. */
  static color(rgb: number) {
    return `#${rgb.toString(16).padStart(6, '0')}`;
  }

  /** Counts from ten thousand up in 万, or in K, M and B, cut to one decimal. */
  static formatNum(count: number) {
    if (count < 10_000) return String(count);
    if (ClientUtil.game?.languageManager?.language !== LanguageType.english) {
      return StringUtil.stringFormat(UIText.countInWan, MathUtil.Rounddown(count / 10_000, 1));
    }
    const [size, sign] = ENGLISH_UNITS.find(([size]) => count >= size)!;
    return `${MathUtil.Rounddown(count / size, 1)}${sign}`;
  }

  static copyString(text: string) {
    ClientUtil.game.platform.copyString(text);
  }

  /** How often a text holds "?" and "*". */
  static getPlaceholderCount(strSource: string) {
    return { count1: strSource.split('?').length - 1, count2: strSource.split('*').length - 1 };
  }

  // ---- Others

  /** The picture that a Base64 text holds. */
  static base64ToSpriteFrame(base64Data: string, format = 'jpeg') {
    return loadRemotePicture(`data:image/${format};base64,${base64Data}`);
  }

  /** A node below this one; a direct child wins over a deeper namesake. */
  static findNodeByName(node: Node | null, name: string): Node | null {
    if (!node) return null;
    const child = node.children.find((one) => one.name === name);
    if (child) return child;
    for (const one of node.children) {
      const found = ClientUtil.findNodeByName(one, name);
      if (found) return found;
    }
    return null;
  }

  /** `cnt` different whole numbers from 0 to `max` - 1 in random order. */
  static randomIn(max: number, cnt = max) {
    const picks: number[] = [];
    // The place of each pick is taken by the last number still in the game.
    const moved = new Map<number, number>();
    for (let left = max; left > 0 && picks.length < cnt; left--) {
      const place = MathUtil.getRandom(0, left - 1);
      picks.push(moved.get(place) ?? place);
      moved.set(place, moved.get(left - 1) ?? left - 1);
    }
    return picks;
  }
}

function toHexByte(value: number) {
  return value.toString(16).padStart(2, '0');
}
