import { delay } from '../../../app/time';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide } from '../../../generated/records';
import { Panel } from '../../../ui/Panel';
import { BattleDataCharacter } from '../../battles/figures/BattleDataCharacter';
import { LineUpFigure } from '../../battles/figures/LineUpFigure';
import type { UITurntableGameLookCustomsShowData } from './UITurntableGameLookCustomsShowData';

/** Where the team stands, by place; its foes stand opposite. */
const PLACES = [
  { x: -104, y: 135 },
  { x: -227, y: 140 },
  { x: -104, y: -53 },
  { x: -227, y: -47 },
  { x: -104, y: -271 },
  { x: -227, y: -265 },
];

/** Who would meet at a stage: the team and its pets on the left, the monsters on the right. */
export class UITurntableGameLookCustoms extends Panel.with({ lab_customs: Label, box_roleParent: Node }) {
  override onShow(game: GameApplication, { battleTargetMap, customsData }: UITurntableGameLookCustomsShowData) {
    this.lab_customs.string = game.turntableGameManager.getStageName(customsData);
    this.showFighters([...battleTargetMap.values()]);
  }

  /** One in each frame: a dozen at once would hold up the game. */
  private async showFighters(fighters: readonly BattleDataCharacter[]) {
    try {
      for (const fighter of fighters) {
        await this.showFighter(fighter, this.findPartner(fighter, fighters));
        await delay(0);
      }
    } catch (error) {
      // Nobody can be added to a panel that has closed.
      if (this.isValid) throw error;
    }
  }

  private async showFighter(fighter: BattleDataCharacter, partner: BattleDataCharacter | null) {
    const { box_roleParent, game } = this;
    const { emBattleTeamSide: side, pos } = fighter;
    const figure = await game.itemIconTemplateManager.addView(LineUpFigure, LineUpFigure.prefabUrl, box_roleParent);
    const { x, y } = PLACES[pos];
    figure.setNodePosition({ x: side === EMBattleTeamSide.Left ? x : -x, y }, side);
    await figure.setMultiplayerData(game, fighter, partner);
  }

  /** Who fights in the row of a monster; nobody is asked about for the others. */
  private findPartner({ isMonster, monsterTemplateId, pos }: BattleDataCharacter, all: readonly BattleDataCharacter[]) {
    const isPet = !!this.game.staticConfig.getMonsterConfigById(monsterTemplateId)?.petId;
    if (!isMonster || isPet) return null;
    const beside = pos % 2 === 0 ? pos + 1 : pos - 1;
    return all.find((one) => one.isMonster && one.pos === beside) ?? new BattleDataCharacter();
  }
}
