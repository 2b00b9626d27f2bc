import { ClientUtil } from '../../app/ClientUtil';
import type { Row } from '../../app/data';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Sprite } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { optional } from '../../ui/View';

/** There are pictures for so many cards. */
const PICTURES = 8;

/** A hunting card: what it stands for, and what it adds. */
export class UIHuntingCard extends UIItemTemplate.with({
  spCard: Sprite,
  labName: Label,
  labSelf: Label,
  /** What it adds for the others, and how many there are; only in the list of all cards. */
  labTeam: optional(Label),
  labCount: optional(Label),
}) {
  declare data: Row<'HuntCard'>;

  override dataChanged() {
    const { data, game, labCount, labTeam } = this;
    const { huntingManager, staticConfig } = game;
    const attribute = staticConfig.getAttributeConfigById(data.attribute);
    const gain = (value: number) => `+${ClientUtil.formatPropertyValueById(data.attribute, value)}`;
    const name = attribute?.name ?? '';
    this.spCard.image = `hunting_card_${((data.id - 1) % PICTURES) + 1}`;
    this.labName.string = data.desc;
    this.labSelf.string = `${name} ${gain(data.selfValue)}`;
    if (labTeam) labTeam.string = StringUtil.stringFormat(UIText.UIHuntingHelpCard_team, gain(data.teamValue));
    if (!labCount) return;
    this.scope.bind(
      labCount,
      'string',
      () => `${huntingManager.getCardNum(data.id)}/${huntingManager.getTeamCardNum(data.id)}`,
    );
  }
}
