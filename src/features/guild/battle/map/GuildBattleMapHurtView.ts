import { Component } from '../../../../engine';

/** Breaths a second. */
const PACE = 0.7;

/** The red edge of the screen while the player is injured: it comes and goes like breath. */
export class GuildBattleMapHurtView extends Component {
  private time = 0;

  override onEnable() {
    this.time = 0;
  }

  override update(seconds: number) {
    this.time += seconds;
    this.node.opacity = 165 + 90 * Math.sin(this.time * PACE * 2 * Math.PI);
  }
}
