import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { SharePoint } from '../../../platform/IPlatform';
import { send } from '../../../ui/helpers/send';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { Expedition } from '../helperStates';
import { UIHelperFigureItem } from '../roster/UIHelperFigureItem';
import type { AreaData } from './AreaPanel';
import { UIInvestigateEventSkillItemData } from './UIInvestigateEventSkillItem';

interface EventData extends AreaData {
  /** Row of AideEvent. */
  eventId: number;
}

/** What helpers have come upon in an area. The player says what they do about it. */
export class UIInvestigateEvent extends Panel.with({
  img_icon: Sprite,
  lab_desc: Label,
  /** One of them, and what he says. */
  UIHelperFigureItem,
  lab_aideDesc: Label,
  UIItemsEx,
  /** Friends who have helped; hidden where the player can't ask them. */
  objHelp: Node,
  lab_helpCnt: Label,
}) {
  override isAboutOne = true;
  private row!: Row<'AideExplore'>;
  private isSettling = false;

  private get area() {
    return this.game.helperManager.getGDAideArea(this.row.id);
  }

  /** Until it is settled. Not every server says that they have found something. */
  private get isOpen() {
    return (this.area?.eventStatus ?? Expedition.None) !== Expedition.None;
  }

  override onShow(game: GameApplication, { eventId, aideExploreConfig: row }: EventData) {
    this.row = row;
    const { helperManager, platform, staticConfig } = game;
    // A client that is older than the event can only call them back.
    const event = staticConfig.getAideEventConfigById(eventId);
    this.img_icon.image = row.icon;
    this.lab_desc.string = event?.desc ?? UIText.UIInvestigateEvent_unknown;
    this.lab_aideDesc.string = event?.aideDesc ?? UIText.UIInvestigateEvent_unknownSaid;
    const [speaker = null] = helperManager.getGDAcctAideWorker(row.id);
    this.UIHelperFigureItem.updateItem(game, { gdAcctAideWorker: speaker });

    const callback = (option: number) => (event ? this.settle(option) : this.callBack());
    const options = event?.optionsDescs ?? [UIText.UIInvestigateIng_stop];
    this.UIItemsEx.setData(
      game,
      options.map((_, option) => new UIInvestigateEventSkillItemData(option, eventId, row.id, options, callback)),
    );
    this.objHelp.active = !!event && platform.getShareQuery(SharePoint.Helper_EventZhuLi, '') !== undefined;
    this.scope.bind(this.lab_helpCnt, 'string', () =>
      StringUtil.stringFormat(UIText.UIInvestigateEvent_helped, this.area?.helpCnt ?? 0),
    );
    // It may be settled already, when the answer got lost or on another device.
    this.scope.watch(
      () => this.isOpen,
      (isOpen) => isOpen || this.isSettling || this.onBtnClosedClick(),
    );
  }

  private async settle(option: number) {
    const { row } = this;
    const { guiManager, helperManager, soundManager } = this.game;
    this.isSettling = true;
    const answer = await send(async () => helperManager.getInfo()?.requestExploreEvent(row.id, option));
    this.isSettling = false;
    if (answer) {
      const { awards, awardsLog: eventAwardLog } = answer;
      soundManager.palySound('area_found');
      // It stands for itself: he may have closed everything meanwhile.
      guiManager.pushPanel('UIInvestigateFinish', { aideExploreConfig: row, awards, eventAwardLog });
    }
    if (this.isValid && (answer || !this.isOpen)) this.onBtnClosedClick();
  }

  private callBack() {
    return send(async () => this.game.helperManager.getInfo()?.requestExploreStop(this.row.id));
  }

  onBtnShareClick() {
    this.game.platform.share(SharePoint.Helper_EventZhuLi, '');
  }
}
