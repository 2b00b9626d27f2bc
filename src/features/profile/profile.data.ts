import { texts } from '../../app/data';

export default [texts({ authorizationToChangeHead: ['授权后，更换头像', 'Share your picture to use it here'] })];
