import { texts } from '../../../../../app/data';

export default [
  texts({
    UIGuildBattleEnterTips_error: ['活动已结束', 'The battle is over'],
    UIGuildBattleTips_title: ['提示', 'Note'],
    UIGuildBattleMap_mw: ['迷雾', 'Fog'],
    UIGuildBattleMap_mw_desc: ['谁知道里面有什么？', 'Who knows what lies in there?'],
  }),
];
