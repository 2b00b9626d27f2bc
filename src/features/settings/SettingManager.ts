import { reactive } from '@vue/reactivity';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { host, type Point, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { EMHomeResourceGroups } from '../../generated/records';

const KEY = '__VEL_DORN_SETTINGS__';
const DEFAULTS = { music: true, sound: true, saver: false };
/** The highest level of a home resource that can be chosen for its notices. */
const HIGHEST_LEVEL = 5;
/** No level was chosen. */
const ANY = -1;

interface LevelChoice {
  str: string;
  level: number;
}

interface LevelList {
  showPopList(pos: Point, list: readonly LevelChoice[], func: (level: number) => void): void;
}

/** What the player has set on this device. It holds before any login, and for whoever plays here. */
export class SettingManager {
  private readonly switches = reactive({ ...DEFAULTS });

  /** The open panel with the notices about home resources, which lets the player choose a level. */
  UISetting2: LevelList | null = null;

  constructor(_game: GameApplication) {
    this.initData();
  }

  /** Whether there is music, and whether there are sounds. */
  get musicSatte() {
    return this.switches.music;
  }

  set musicSatte(on: boolean) {
    this.switches.music = on;
  }

  get soundSatte() {
    return this.switches.sound;
  }

  set soundSatte(on: boolean) {
    this.switches.sound = on;
  }

  /** Saves the battery: the game draws every second frame only. */
  get lowerQualityState() {
    return this.switches.saver;
  }

  set lowerQualityState(on: boolean) {
    this.switches.saver = on;
    stage.skipsFrames = on;
  }

  // ---- On the device

  /** Reads what is stored; what is damaged or missing is as at first. */
  initData() {
    const stored = readStored();
    const pick = (name: keyof typeof DEFAULTS) =>
      typeof stored[name] === 'boolean' ? (stored[name] as boolean) : DEFAULTS[name];
    this.musicSatte = pick('music');
    this.soundSatte = pick('sound');
    this.lowerQualityState = pick('saver');
  }

  onSaveSettingData() {
    host.storage.setItem(KEY, JSON.stringify(this.switches));
  }

  // ---- From which level on a home resource is worth a notice

  /** What can be chosen for a group of resources, in order. */
  getPopList(group: EMHomeResourceGroups) {
    const levels = Array.from({ length: HIGHEST_LEVEL }, (_, index) => index + 1);
    return [ANY, ...levels].map((level) => ({ str: this.getPopName(group, level), level }));
  }

  getPopName(_group: EMHomeResourceGroups, level: number) {
    return level > 0 ? StringUtil.stringFormat(UIText.UISetting2_levelUp, level) : UIText.UISetting2_any;
  }
}

function readStored(): Record<string, unknown> {
  try {
    return JSON.parse(host.storage.getItem(KEY) ?? '{}') ?? {};
  } catch {
    return {};
  }
}
