import { gzipSync } from 'fflate';
import { addressOf, make, type Player, refuse, type Server, serve } from '../../../server';
import {
  EMPetBattlePos,
  GDBattleCharacter,
  type GDBattleReport,
  GDFinalProperties,
  GDPlayer,
  GDPlayerEquips,
  GDUserInfo,
} from '../../generated/records';
import { EMPropertyType } from '../../items/enums';
import { itemOf } from '../../items/items.server';
import { companionOf } from '../pets/pets.server';
import type { Side } from './reports/beginReport';

/** Below the address of battle reports. */
const FOLDER = 'reports/';

export default [
  serve(GDPlayer, {
    GetBattleReportInfo({ server }, { reportId }, response) {
      const reportUrl = FOLDER + reportId;
      if (!server.files.has(reportUrl)) refuse('BATTLE_REPORT_NOT_EXISTS');
      response.reportUrl = reportUrl;
    },
  }),
];

/** Stores a report, so that its battle can be replayed later. Gives its path. */
export function keepReport({ files }: Server, report: GDBattleReport): string {
  report.reportId = String(files.size + 1);
  const path = FOLDER + report.reportId;
  files.set(path, gzipSync(report.__marshal()));
  return path;
}

// ---- Who fights

/** Places in the middle of a side. */
const FRONT = 2;
const BACK = 3;

/** A player with the pet that he has chosen, if any: it stands before him or behind him. */
export function playerSide(player: Player): Side {
  const { equips, appearances } = player.get(GDPlayerEquips);
  const hpMax = player.get(GDFinalProperties).properties.get(EMPropertyType.Hp) ?? 1;
  const worn = [...equips].flatMap(([slot, itemId]) => {
    const templateId = appearances.get(slot) ?? itemOf(player, itemId)?.templateId;
    return templateId ? [[slot, templateId] as const] : [];
  });
  const pet = companionOf(player);
  const isPetInFront = pet?.battlePos === EMPetBattlePos.Front;
  const side = [
    make(GDBattleCharacter, {
      playerUserInfo: addressOf(player.get(GDUserInfo)),
      playerId: player.get(GDPlayer).id,
      hpMax,
      playerEquipTemplateIds: new Map(worn),
      pos: isPetInFront ? BACK : FRONT,
    }),
  ];
  if (pet) {
    side.push(
      make(GDBattleCharacter, {
        isPet: true,
        petTemplateId: pet.templateId,
        hpMax: Math.ceil(pet.properties.get(EMPropertyType.Hp)!.value),
        pos: isPetInFront ? FRONT : BACK,
      }),
    );
  }
  return side;
}

/** The monsters of a row of MonsterGroup. */
export function monsterSide(player: Player, groupId: number): Side {
  const { mosters, pos } = player.server.config.getMonsterGroupConfigById(groupId)!;
  return mosters.map((id, index) => monsterFighter(player, id, pos[index]));
}

/** One monster, by its row. */
export function monsterFighter(player: Player, monsterTemplateId: number, pos = 2): GDBattleCharacter {
  const hpMax = player.server.config.getMonsterConfigById(monsterTemplateId)!.hp;
  return make(GDBattleCharacter, { isMonster: true, monsterTemplateId, hpMax, pos });
}
