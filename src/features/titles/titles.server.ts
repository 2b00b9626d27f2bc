import { make, on, type Player, refuse, veteran } from '../../../server';
import {
  EMEquipSlot,
  type GDItem,
  GDPlayerBaseInfo,
  GDPlayerEquips,
  GDTitleItemInfo,
  GDUserInfo,
} from '../../generated/records';
import { EMItemType } from '../../items/enums';
import { addItem, itemOf, itemsOf, listed, removeItem, wear } from '../../items/items.server';
import { updateProperties } from '../../net/player.server';
import { sendMail } from '../mail/mail.server';
import { nameOfTitle } from './titles.data';

declare global {
  interface PlayerStart {
    /** Titles that he has, by their items' ids: seconds left, -1 for good. */
    titles?: Partial<Record<number, number>>;
  }
}

const FOR_GOOD = -1;

export default [
  // Won again, it lasts longer.
  on('newItem', (player, item, { id, type, subtype }) => {
    if (type !== EMItemType.Equip || subtype !== EMEquipSlot.Title) return;
    const { titleEquipTime = FOR_GOOD } = player.server.config.getTitleConfigById(id) ?? {};
    const first = itemsOf(player, id).find((other) => other !== item);
    if (first) removeItem(player, item);
    else item.titleInfo = make(GDTitleItemInfo);
    prolong(player, first ?? item, titleEquipTime);
  }),

  on('putOn', (player, item) => {
    if (item.titleInfo && !isInEffect(player, item)) refuse('TITLE_ENDED');
  }),

  on('wear', (player, slot) => {
    if (slot === EMEquipSlot.Title) showWorn(player);
  }),

  on('properties', (player, add) => {
    const { config } = player.server;
    const held = itemsOf(player).filter((item) => isInEffect(player, item));
    for (const { id, templateId } of held) {
      const row = config.getTitleConfigById(templateId)!;
      for (const [type, value] of listed(row.titleCollectAttributeType, row.titleCollectAttributeValue))
        add(type, value);
      if (id !== wornId(player)) continue;
      for (const [type, value] of listed(row.TitleAttribute, row.TitleAttributeValue)) add(type, value);
    }
  }),

  on('lookedAt', (player, shown) => {
    const held = itemsOf(player).filter((item) => isInEffect(player, item));
    shown.titleList = new Map(held.map(({ templateId, titleInfo }) => [templateId, titleInfo!.activateEndTime]));
  }),

  on('begun', (player, { titles }) => {
    const { TitleConfigList } = player.server.config;
    if (player.account) {
      for (const [id, seconds] of Object.entries(titles ?? {})) {
        const item = addItem(player, Number(id));
        item.titleInfo!.activateEndTime = 0;
        prolong(player, item, seconds!);
      }
      return;
    }
    // Of those whom nobody plays, the stronger wear the better ones.
    const number = Math.floor(player.get(GDPlayerBaseInfo).level / 6);
    if (number > 0) wear(player, addItem(player, TitleConfigList[number].id));
  }),

  veteran({ titles: { 21600002: 600, 21600003: FOR_GOOD, 21600004: FOR_GOOD, 21600005: FOR_GOOD } }),
];

function isInEffect({ server }: Player, { titleInfo }: GDItem) {
  return !!titleInfo && (titleInfo.activateEndTime === FOR_GOOD || titleInfo.activateEndTime > server.clock.now());
}

/** -1: for good, and nothing ends that. */
function prolong(player: Player, item: GDItem, seconds: number) {
  const { clock } = player.server;
  const info = item.titleInfo!;
  if (info.activateEndTime !== FOR_GOOD) {
    info.activateEndTime =
      seconds === FOR_GOOD ? FOR_GOOD : Math.max(info.activateEndTime, clock.now()) + 1000 * seconds;
  }
  if (info.activateEndTime !== FOR_GOOD) clock.at(info.activateEndTime, () => end(player, item));
  if (item.id === wornId(player)) showWorn(player);
  updateProperties(player);
}

/** Its time has come, unless it was prolonged. */
function end(player: Player, item: GDItem) {
  if (isInEffect(player, item)) return;
  if (item.id === wornId(player)) {
    player.get(GDPlayerEquips).equips.delete(EMEquipSlot.Title);
    showWorn(player);
  }
  updateProperties(player);
  tellEnd(player, item.templateId);
}

/** He may be away, or busy: a letter waits for him. */
function tellEnd(player: Player, titleId: number) {
  const [chinese, english] = nameOfTitle(titleId);
  sendMail(player, {
    title: [`称号「${chinese}」已到期`, `Your title “${english}” has expired`],
    content: [
      `亲爱的冒险者：\n\n称号「${chinese}」的期限到了，它带来的属性也一并消失。冒险后面的章节里，还有永久有效的称号等着你。\n\n村长`,
      `Dear adventurer,\n\nYour title “${english}” has expired, and so has its bonus. Keep going in Adventure: later chapters bring titles you can keep for good.\n\nThe mayor`,
    ],
  });
}

const wornId = (player: Player) => player.get(GDPlayerEquips).equips.get(EMEquipSlot.Title);

/** Writes into his profile what he wears. */
function showWorn(player: Player) {
  const item = itemOf(player, wornId(player) ?? '');
  const userInfo = player.get(GDUserInfo);
  userInfo.title = item?.templateId ?? 0;
  userInfo.titleEndTime = item?.titleInfo?.activateEndTime ?? 0;
}
