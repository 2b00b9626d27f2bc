import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../../ui/Panel';

/** One of the texts that players agree to before their first login. */
export abstract class AgreementPanel extends Panel.with({ labTitle: Label, labText: Label }) {
  override closesOutside = true;
  /** Row of the help table. */
  protected abstract readonly page: number;

  override onShow(game: GameApplication, _data?: { callback(): void }) {
    const { name, desc } = game.staticConfig.getHelpConfigById(this.page)!;
    this.labTitle.string = name;
    this.labText.string = desc;
  }
}
