import type { GameApplication } from '../game/GameApplication';
import type { Row } from './data';

/** Finds the help pages of a topic. */
export class HelpManager {
  constructor(private readonly game: GameApplication) {}

  /** The topic's first page, or null. */
  getHelpConf(name: string): Row<'Help'> | null {
    return this.getHelpConfs(name)[0] ?? null;
  }

  getHelpConfs(name: string): Row<'Help'>[] {
    return this.game.staticConfig.HelpConfigList.filter((row) => row.interface === name);
  }
}
