import { errors, texts } from '../../app/data';

export default [
  texts({ authorizationToChangeHead: ['授权后，更换头像', 'Share your picture to use it here'] }),
  errors({ PLAYER_NOT_EXISTS: ['玩家不存在', 'There is no such player.'] }),
];
