import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.ActivityInviteFriends, {
    open: ({ guiManager }) => guiManager.pushPanel('UIActivityInviteFriends'),
    isOpen: ({ activityInviteFriendsManager }) => activityInviteFriendsManager.activeIsOpen(),
    isRed: ({ activityInviteFriendsManager }) => activityInviteFriendsManager.showRed(),
    onMainScreen: ({ activityInviteFriendsManager }, scope) => activityInviteFriendsManager.keepFresh(scope),
  }),
];
