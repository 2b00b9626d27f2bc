import type { Row } from '../../app/data';
import { Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { View } from '../../ui/View';

const LAYERS = {
  h_tail: 'tail',
  h_leg1: 'leg1',
  h_leg2: 'leg2',
  h_body2: 'body2',
  h_body1: 'body1',
  h_neck: 'neck',
  h_head: 'head',
  h_leg3: 'leg2',
  h_leg4: 'leg1',
} as const;
type Layer = keyof typeof LAYERS;

const PLAIN_HORSE = 'h';

/** A mount put together from the pictures of its parts. */
export class MountIcon extends View.with(
  Object.fromEntries(Object.keys(LAYERS).map((layer) => [layer, Sprite])) as Record<Layer, typeof Sprite>,
) {
  setData(game: GameApplication, templateId: number, scale = 1) {
    this.showParts(game, game.staticConfig.getMountsConfigById(templateId)?.skeleton ?? PLAIN_HORSE);
    this.node.setScale(scale);
  }

  setMonsterData(game: GameApplication, monsterConfig: Row<'Monster'>) {
    this.showParts(game, monsterConfig.horse);
  }

  private showParts(game: GameApplication, prefix: string) {
    for (const layer of Object.keys(LAYERS) as Layer[]) {
      // Antlers and wings need more room than a horse's parts.
      this[layer].sizeMode = 'raw';
      game.atlasManager.AttachImage(this[layer], `${prefix}_${LAYERS[layer]}`);
    }
  }
}
