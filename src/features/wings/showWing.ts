import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { showPicture } from '../../items/icons/showPicture';
import { getItemQualityTextAndColor } from '../../items/itemQuality';
import { getItemRow } from '../../items/itemRows';

/** A wing's icon in its frame and its name, for views with a `WingHeader`. */
export const headerParts = { spIcon: Sprite, spQuality: Sprite, labName: Label };

type Header = { [K in keyof typeof headerParts]: InstanceType<(typeof headerParts)[K]> };

export function showWingHeader(game: GameApplication, { spIcon, spQuality, labName }: Header, templateId: number) {
  const { icon, resBundle, name } = getItemRow(game, templateId);
  const { qualityFrame, qualityColor, qualityOutLineColor } = getItemQualityTextAndColor(game, templateId);
  showPicture(game, spIcon, icon, resBundle);
  showPicture(game, spQuality, qualityFrame);
  labName.string = name;
  labName.color = qualityColor;
  labName.outlineColor = qualityOutLineColor;
}

/** How far the player's wing is. */
export function stageText({ playerManager }: GameApplication) {
  return StringUtil.stringFormat(UIText.UIWingLevelUp_level, playerManager.wingStage, playerManager.wingStageLevel);
}
