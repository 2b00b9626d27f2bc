import { appendFileSync } from 'node:fs';
import { test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { UIText } from '../../app/UIText';
import { EMGuildPost } from '../../generated/records';
import { UIHunting } from '../hunting/UIHunting';
import { UIHuntingGame } from '../hunting/UIHuntingGame';
import { UIGuildBattleEnterTips } from './battle/panels/UIGuildBattleEnterTips';
import { UIGuildBattleMap } from './battle/map/UIGuildBattleMap';
import { UIGuildRace } from './raids/UIGuildRace';
import { UIGuildRaceTask } from './raids/UIGuildRaceTask';
import { UIGuildRaid } from './raids/UIGuildRaid';

const { Leader } = EMGuildPost;
const note = (name: string, value: unknown) => appendFileSync('/tmp/notes/guild/plays.txt', `${name}: ${JSON.stringify(value)}\n`);
const mainTasks = 99;
type Flow = [string, PlayerStart, (game: Game) => Promise<unknown>, (game: Game) => Promise<unknown>];
const hall = async (game: Game, tab: string) => { game.app.functionManager.enter(EMFunctionType.Guild); await game.pass(500); await game.tap(tab); await game.pass(500); };
const toMap = async (game: Game) => { await game.pass(500); await game.app.gbMapManager.reqEnterBattle(); await game.until(() => game.isOpen(UIGuildBattleMap)); await game.pass(8000, 100); };
const flows: Flow[] = [
  ['guild create', { items: { diamond: 400 } }, async (g) => { g.app.functionManager.enter(EMFunctionType.Guild); await g.pass(500); await g.tap('btnCreate'); await g.pass(300); await g.type('input', '雨燕'); }, (g) => g.tap('btnCreate')],
  ['guild apply', {}, async (g) => { g.app.functionManager.enter(EMFunctionType.Guild); await g.pass(500); }, (g) => g.rows('UIItemsEx')[1].tap('btnJoin')],
  ['guild list', {}, async (g) => {}, async (g) => g.app.functionManager.enter(EMFunctionType.Guild)],
  ['chat say', { guild: { post: Leader, messages: 0 } }, (g) => hall(g, UIText.UIGuildNew_tab1_chat), (g) => g.type('input', '再见')],
  ['race award', { guildRace: 'settling' }, (g) => g.open(UIGuildRace), async (g) => { if (g.isVisible('btnGetReward')) await g.tap('btnGetReward'); else throw new Error('no award'); }],
  ['race task', { guildRace: 'running' }, async (g) => { await g.open(UIGuildRaceTask); await g.rows('taskUIItemsEx')[0].tap(); await g.pass(300); }, (g) => g.tap('btnTaskGet')],
  ['boss', { guild: { messages: 0 } }, async (g) => { await g.open(UIGuildRaid); await g.tap(UIText.UIGuildRaid_boss); await g.pass(500); }, (g) => g.tap('btnFight')],
  ['battle enter', { guildBattle: 'battle' }, async (g) => { await g.open(UIGuildBattleEnterTips); await g.pass(500); await g.tap('btnEnter'); await g.pass(300); }, (g) => g.tap('btnSure')],
  ['battle rank', { guildBattle: 'battle' }, (g) => g.open(UIGuildBattleEnterTips), (g) => g.tap('btnRank')],
  ['battle curtain', { guildBattle: 'battle' }, async (g) => { await g.pass(500); }, async (g) => { g.app.gbMapManager.reqEnterBattle(); await g.pass(700); }],
  ['battle surrender', { guildBattle: 'battle' }, async (g) => { await toMap(g); await g.tap('btnClose'); await g.pass(300); }, (g) => g.tap('btnSure')],
  ['battle award', { guildBattle: 'ended' }, async (g) => { await g.open(UIGuildBattleEnterTips); await g.pass(300); }, (g) => g.tap('btnGetReward')],
  ['season award', { guildBattle: 'seasonEnd' }, async (g) => {}, async (g) => { await g.open(UIGuildBattleEnterTips); await g.pass(2500); if (g.isVisible('btnGetReward')) await g.tap('btnGetReward'); }],
  ['hunt join', {}, async (g) => { await g.open(UIHunting); await g.tap('btnActiveJoin'); await g.pass(300); }, (g) => g.tap('btnConfirm')],
  ['hunt attack', { hunting: {} }, (g) => g.open(UIHuntingGame), (g) => g.pass(5000)],
  ['hunt box', { hunting: { progress: 1 } }, (g) => g.open(UIHuntingGame), (g) => g.tap('btnOpenBox')],
  ['hunt award', { hunting: { progress: 3, endsIn: 5 } }, (g) => g.open(UIHunting), (g) => g.pass(5500)],
];
for (const [name, start, prepare, act] of flows) for (const how of ['logout', 'lost', 'twice'] as const) {
  if (process.env.HOW && !process.env.HOW.includes(how)) continue;
  test(`${name} ${how}`, async () => {
    const tips = new Set<string>();
    try {
      const game = await play({ mainTasks, ...start });
      await prepare(game);
      await game.pass(500);
      game.takeComplaints();
      if (how === 'logout') {
        game.server.trouble('*', { late: 3000 });
        await act(game);
        await game.pass(50);
        await game.app.rootModel.backToLogin();
        for (let i = 0; i < 40; i++) { await game.pass(200); for (const t of game.tips) tips.add(t); }
        if (`${game.panels}` !== 'UILogin' || tips.size) note(`${name} ${how}`, [game.panels, [...tips]]);
      } else {
        game.server.trouble('*', how === 'lost' ? 'lost' : { slow: 1000 });
        await act(game);
        for (let i = 0; i < 60; i++) { await game.pass(200); for (const t of game.tips) tips.add(t); }
        note(`${name} ${how}`, [game.panels, [...tips]]);
      }
      const complaints = game.takeComplaints().map((one) => (one instanceof Error ? one.stack! : String(one)).slice(0, 300)).filter((one) => !/NETWORK_ERROR|Asked in vain/.test(one));
      if (complaints.length) note(`${name} ${how} COMPLAINS`, complaints);
    } catch (e) { note(`${name} ${how}`, `ERROR ${(e as Error).message.slice(0, 400)}`); }
  });
}
