import { texts } from '../../app/data';

export default [texts({ curMyRank: ['当前我的排名', 'Your rank'] })];
