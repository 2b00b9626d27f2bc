import { MathUtil } from '../../app/MathUtil';
import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GDHomeResource } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** For how long the intruder's workers have lost heart, and how much of their strength that takes. */
export class HomeResourceItemEnemyBuff extends UIItemTemplate.with({
  objBuff: Node,
  labBuffCD: Label,
  labBuffValue: Label,
}) {
  declare data: GDHomeResource;

  override dataChanged() {
    const { data: field, game, scope } = this;
    const { homeManager } = game;
    scope.bind(this.objBuff, 'active', () => homeManager.getLowMoraleTime(field) > 0);
    scope.bind(this.labBuffCD, 'string', () => TimeUtil.formatTimeFenAndMiao(homeManager.getLowMoraleTime(field)));
    scope.bind(this.labBuffValue, 'string', () => `-${Math.round(100 * MathUtil.Roundup(1 - this.share, 2))}%`);
  }

  /** What is left of their strength. */
  private get share() {
    const { homeManager } = this.game;
    return homeManager.getBuff(homeManager.getEnemyBuff(this.data));
  }

  showBuffTips() {
    const strContent = StringUtil.stringFormat(
      UIText.home_buffConfrimText,
      `${MathUtil.withoutNoise(100 * this.share)}%`,
    );
    return this.game.guiManager.showConfirm({ strContent, strBtnComfirml: UIText.comfirml, showBtnClsoed: true });
  }
}
