import { errors, texts } from '../../app/data';

export default [
  texts({
    authorizationToChangeHead: ['授权后，更换头像', 'Share your picture to use it here'],
    detailInfo: ['详细信息', 'Details'],
    attributeComparison: ['属性对比', 'Compare'],
    attributeDetails: ['属性详情', 'Stats'],
    kong: ['空', 'Nothing here yet'],
    UIPlayerInfo_score: ['积分:', 'Score:'],
    UIPlayerInfo_endEmployment: ['解除关系', 'Let Go'],
    guild_leader: ['团长', 'Leader'],
    guild_deputy: ['副团长', 'Deputy'],
  }),
  errors({ PLAYER_NOT_EXISTS: ['玩家不存在', 'This player doesn’t exist'] }),
];
