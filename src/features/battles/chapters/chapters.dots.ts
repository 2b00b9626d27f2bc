import { dots } from '../../../ui/redDots/dots';

export default dots({
  /** The reward of a cleared chapter waits. */
  mapRedPoint: ({ mapManager }) => mapManager.getCurReward().canGetReward,
});
