import { Node, Sprite } from '../../../engine';
import { RankItem } from '../../arena/ranking/RankItem';
import type { RankFireworksShow } from './RankFireworksShow';

/** A player in one of the festival's rankings, or the own one below them. */
export class UIActFireWorksRankItem extends RankItem.with({ noRank: Node }) {
  declare data: RankFireworksShow;

  protected override showEntry(entry: RankFireworksShow) {
    super.showEntry(entry);
    const isMe = this.findUser(entry.player)?.id === this.game.rootModel.player?.id;
    this.getComponent(Sprite)!.image = isMe ? 'ui_card_on' : 'ui_card';
    this.noRank.active = entry.rankIndex < 1;
  }

  protected override scoreOf() {
    return this.data.cnt;
  }
}
