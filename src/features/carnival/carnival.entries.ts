import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  // One button for both: a server is new before its players are.
  entry(EMFunctionType.Active, {
    open: ({ activityManager, guiManager }) =>
      guiManager.pushPanel(activityManager.activeIsOpen() ? 'UIActivity' : 'UIActivityNewPlayer'),
    isOpen: ({ activityManager, activityNewPlayerManager }) =>
      activityManager.activeIsOpen() || activityNewPlayerManager.activeIsOpen(),
    isRed: ({ activityManager: carnival, activityNewPlayerManager: party }) =>
      carnival.activeIsOpen()
        ? carnival.showActiveLandingRed() || carnival.showActiveOpenBoxRed()
        : party.showSignInRed() || party.showTaskRed(),
  }),
];
