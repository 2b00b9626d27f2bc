import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';

/** How much of an area is known. */
export function progressText(percent: number) {
  if (percent >= 100) return UIText.Helper_wanQuanDiaoCha;
  return percent === 0 ? UIText.Helper_weiDiaoCha : StringUtil.stringFormat(UIText.Helper_yiDIaoChaJInDu, percent);
}
