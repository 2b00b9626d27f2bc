import { StringDefine } from '../../../app/StringDefine';
import { Label, type Scope, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDFishEquip } from '../../../generated/records';
import { showQuality } from '../../../items/itemQuality';

/** Widgets of a view that shows a piece of tackle. */
export const pieceParts = { imgIcon: Sprite, imgQuality: Sprite, labName: Label };

type Piece = { [K in keyof typeof pieceParts]: InstanceType<(typeof pieceParts)[K]> };

/** Picture, frame and name; they change when the piece breaks through. */
export function showPiece(game: GameApplication, scope: Scope, view: Piece, equip: GDFishEquip) {
  const row = game.staticConfig.getFishEquipConfigById(equip.templateId);
  view.labName.string = row?.name ?? '';
  scope.follow(
    () => equip.quality,
    (quality) => {
      const { qualityFrame, qualityColor, qualityOutLineColor } = showQuality(
        quality,
        StringDefine.Quality_ResName + quality,
      );
      view.imgQuality.image = qualityFrame;
      view.imgIcon.image = game.fishManager.getEquipToolIcon(equip.templateId, quality);
      view.labName.color = qualityColor;
      view.labName.outlineColor = qualityOutLineColor;
    },
  );
}
