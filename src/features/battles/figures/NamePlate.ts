import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UITools } from '../../../ui/UITools';
import { View } from '../../../ui/View';
import { lookAtPlayer } from '../../profile/lookAtPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import type { BattleDataCharacter } from './BattleDataCharacter';
import type { FighterFigure } from './FighterFigure';

/** Says who a fighter of a line-up is. A tap tells more of him. */
export class NamePlate extends View.with({
  btn_data: Button,
  box_data_player: Node,
  img_data_playerIcon: UIPlayerIcon,
  lab_data_player: Label,
  box_data_monster: Node,
  lab_data_monster: Label,
}) {
  game!: GameApplication;
  battleDataCharacter!: BattleDataCharacter;
  /** Who stands beside him. */
  patDataCharacter: BattleDataCharacter | null = null;

  setData(
    game: GameApplication,
    character: BattleDataCharacter,
    partner: BattleDataCharacter | null,
    { pet, isMounted }: FighterFigure,
  ) {
    this.game = game;
    this.battleDataCharacter = character;
    this.patDataCharacter = partner;
    UITools.AddButtonEvent(this.btn_data, this.onBtnDataClick, this, true, game);
    // Pets have no name here, and nothing is told of them.
    this.node.active = !pet;
    this.box_data_player.active = !character.isMonster;
    this.box_data_monster.active = character.isMonster;
    if (character.isMonster) this.showMonster();
    else this.showPlayer(isMounted);
  }

  private showMonster() {
    const { game, battleDataCharacter } = this;
    this.node.setPosition(33, 160);
    const monster = game.staticConfig.getMonsterConfigById(battleDataCharacter.monsterTemplateId);
    this.lab_data_monster.string = monster?.name ?? '';
  }

  private showPlayer(isMounted: boolean) {
    const { game, battleDataCharacter } = this;
    if (isMounted) this.node.setPosition(20, 140);
    else this.node.setPosition(33, 110);
    const info = game.tesselManager.getEntity(battleDataCharacter.playerUserInfo);
    this.img_data_playerIcon.setIcon(game, info?.avatar ?? '');
    this.lab_data_player.string = info?.name ?? '';
  }

  onBtnDataClick() {
    if (this.battleDataCharacter.isMonster) this.showAttributes();
    else this.onBtnLookPlayerClick();
  }

  private showAttributes() {
    const { staticConfig, functionManager } = this.game;
    const monsterOf = (character: BattleDataCharacter | null) =>
      staticConfig.getMonsterConfigById(character?.monsterTemplateId ?? 0);
    const petMonsterConfig = monsterOf(this.patDataCharacter);
    functionManager.openEntry('UITurntableGameLevelTips', {
      monsterConfig: monsterOf(this.battleDataCharacter),
      petMonsterConfig,
      petConfig: staticConfig.getPetConfigById(petMonsterConfig?.petId ?? 0),
      petLevel: 0,
    });
  }

  /** Shows all that can be seen of him. */
  onBtnLookPlayerClick() {
    return lookAtPlayer(this.game, this.battleDataCharacter.id);
  }
}
