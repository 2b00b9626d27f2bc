import { dots } from '../../ui/redDots/dots';

export default dots({
  boxCanLevelUpRedPoint: ({ boxLevelUpManager }) => boxLevelUpManager.canLevelUp,
  boxCanJiaSuRed: ({ boxLevelUpManager }) => boxLevelUpManager.canSpeedUp,
});
