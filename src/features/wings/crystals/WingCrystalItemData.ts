import type { Row } from '../../../app/data';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDWingCrystal } from '../../../generated/records';
import { expGiven } from './growth';

/** A crystal, as lists hand it out: what the server says of it, and its kind. */
export class WingCrystalItemData {
  constructor(
    readonly info: GDWingCrystal,
    readonly conf: Row<'Crystal'>,
  ) {}

  /** What it gives to the crystal that it is fed to. */
  getUsedExp({ staticConfig, wingCrystalManager }: GameApplication): number {
    const { conf, info } = this;
    return expGiven(conf, wingCrystalManager.getAllExp(conf, info.level, info.exp), staticConfig.CrystalBaseConfig);
  }
}
