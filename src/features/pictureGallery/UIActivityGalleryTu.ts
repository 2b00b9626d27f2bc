import { StringUtil } from '../../app/StringUtil';
import { REMOTE_SERVER_ROOT } from '../../app/settings';
import { UIText } from '../../app/UIText';
import { Button, Label, loadRemotePicture, Sprite } from '../../engine';
import type { GDGalleryImg } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** A picture in its frame, who has sent it, and what others think of it. */
export class UIActivityGalleryTu extends UIItemTemplate.with({
  tu: Sprite,
  /** In its place when it can't be had. */
  lab_missing: Label,
  lab_name: Label,
  // Its votes stand on the buttons that add to them. What a tap does is the gallery's business.
  btn_zan: Button,
  btn_zan_count: Label,
  btn_cai: Button,
  btn_cai_count: Label,
}) {
  declare data: GDGalleryImg;

  override dataChanged() {
    const { data, game, scope } = this;
    const row = game.staticConfig.getActivityGalleryConfigById(data.imgId);
    // Until it is there the canvas is empty: the last picture is somebody else's.
    this.tu.frame = null;
    this.lab_missing.node.active = false;
    if (row) {
      const root = game.staticConfig.SettingConfig.pictureHost || REMOTE_SERVER_ROOT.replace(/\/$/, '');
      const onError = () => {
        this.lab_missing.node.active = this.data === data;
      };
      const address = `${root}/game/gallery/${row.icon}`;
      game.atlasManager.AttachImageRemote(address, this.tu.node, false, onError, loadRemotePicture);
    }
    this.lab_name.string = StringUtil.stringFormat(UIText.UIActivityGallery_by, row?.name ?? '—');
    scope.bind(this.btn_zan_count, 'string', () => String(data.likeNum));
    scope.bind(this.btn_cai_count, 'string', () => String(data.unlikeNum));
  }
}
