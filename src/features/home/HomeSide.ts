import { countText } from '../../app/amounts';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GDUserInfo } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UIPlayerIconWitchKuang } from '../profile/UIPlayerIconWitchKuang';

interface Side {
  /** Null: nobody pulls here. */
  user(): GDUserInfo | null;
  count(): number;
  /** The rope comes to him, or will with those whom the player has chosen. */
  gains(): boolean;
}

/** Who pulls at one end of a rope, and with how many workers. */
export class HomeSide extends UIItemTemplate.with({
  objHave: Node,
  objNoHave: Node,
  UIHomePlayerIcon: UIPlayerIconWitchKuang,
  labPlayerName: Label,
  LabWorkerCount: Label,
  objArrow: Node,
}) {
  declare data: Side;

  override dataChanged() {
    const { data, game, scope } = this;
    scope.follow(
      () => data.user(),
      (user) => {
        this.objHave.active = user !== null;
        this.objNoHave.active = user === null;
        if (!user) return;
        this.UIHomePlayerIcon.updateItem(game, user);
        const isMe = user.id === game.rootModel.player?.id;
        this.labPlayerName.string = isMe ? UIText.ni : game.playerManager.getPlayerName(user);
      },
    );
    scope.bind(this.objArrow, 'active', () => data.gains());
    scope.bind(this.LabWorkerCount, 'string', () => countText(data.count()));
  }
}
