import { dots } from '../../ui/redDots/dots';

export default dots({
  // The menu has no parties on the server where stores review the game.
  MainMenu: {
    Anchor: ({ activityAnchorManager, rootModel }) => rootModel.isZvoZero() && activityAnchorManager.isShowRedPoint(),
  },
});
