import { texts } from '../../app/data';

export default [texts({ UIAnchor_gameStart: ['派对开始了', 'The party has started'] })];
