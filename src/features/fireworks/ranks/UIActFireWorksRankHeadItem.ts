import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIconWitchKuang } from '../../profile/UIPlayerIconWitchKuang';
import { EmUIPlayerInfoShowBtnProType } from '../../profile/UIPlayerInfoData';
import type { RankFireworksShow } from './RankFireworksShow';
import { RANKINGS } from './rankings';

/** One of the three best, on his pillar; or an empty chair. */
export class UIActFireWorksRankHeadItem extends UIItemTemplate.with({
  face: UIPlayerIconWitchKuang,
  seat: Node,
  labName: Label,
  /** What he is ranked by. */
  desc: Label,
}) {
  declare data: Pick<RankFireworksShow, 'type' | 'cnt'> & Partial<RankFireworksShow>;

  override dataChanged() {
    const { data, game } = this;
    const userInfo = game.tesselManager.getEntity(data.player?.userInfo);
    this.face.node.active = !!userInfo;
    this.seat.active = !userInfo;
    if (userInfo) {
      this.face.updateItem(game, userInfo);
      this.face.UIPlayerIconEx.setData(game, userInfo, EmUIPlayerInfoShowBtnProType.BtnProDuiBi);
    }
    this.labName.string = userInfo ? game.playerManager.getPlayerName(userInfo) : UIText.fireworksLeaveSeatVacantForSb;
    this.desc.string = StringUtil.stringFormat('{0} {1}', UIText[RANKINGS[data.type].unit], data.cnt);
  }
}
