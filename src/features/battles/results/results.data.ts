/*
 * Holds the words on the result panels, each in Chinese and then in English; the layout names them
 * by these keys, so a key that is renamed here has to be renamed there too.
 */
import { texts } from '../../../app/data';

export default [
  texts({
    victory: ['胜利', 'Victory'],
    lose: ['失败', 'Defeat'],
    UIGuildBattleAwardPreview_award: ['奖励', 'Rewards'],
    UIBattlePVPResult_versus: ['对决', 'VS'],

    // What makes a player stronger, and how he gets there.
    UIBattlePVEResult_lose_desc: ['可以通过以下方式提升实力', 'Get stronger and try again'],
    UIBattlePVEResult_lose_text1: ['合成宝石', 'Combine gems'],
    UIBattlePVEResult_lose_text2: ['穿戴高品质装备', 'Equip better gear'],
    UIBattlePVEResult_lose_text3: ['喂养坐骑', 'Feed your mount'],
    UIBattlePVEResult_gemHint: ['宝石越好，属性越高', 'Better gems, more power'],
    UIBattlePVEResult_equipHint: ['开启宝箱，升级宝箱等级', 'Open and upgrade chests'],
    UIBattlePVEResult_mountHint: ['坐骑升级后属性更高', 'Every level makes it stronger'],
  }),
];
