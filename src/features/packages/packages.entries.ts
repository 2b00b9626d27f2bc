import { EMFunctionType } from '../../app/EMFunctionType';
import { watchNews } from '../../app/watchNews';
import { entry } from '../../ui/entries/FeatureEntry';
import { UIMainPackagePopUpEvent } from './UIMainPackagePopUpEvent';

export default [
  entry(EMFunctionType.Package, {
    locked: 'toOpenPackage',
    open: ({ guiManager }) => guiManager.pushPanel('UIPackage'),
    isRed: ({ packageManager }) => packageManager.showBtnPackageRedInUIMain(),
    onMainScreen(game, scope) {
      const { functionManager, packageManager } = game;
      new UIMainPackagePopUpEvent(game, scope);
      watchNews(
        game,
        scope,
        () => packageManager.showBtnFishCard(),
        (isOffered) => {
          functionManager.fristOpenFishCard.value = isOffered;
        },
      );
    },
  }),
  entry(EMFunctionType.PackagePopUp, {
    open: ({ guiManager }) => guiManager.pushPanel('UIPackagePopUp'),
    isOpen: ({ packagePopUpManager }) => packagePopUpManager.getPackagePopUpList().length > 0,
  }),
  entry(EMFunctionType.Recharge, {
    open: ({ guiManager }) => guiManager.pushPanel('UIFristRechargeGiftBag'),
    isOpen: ({ shopManager }) => shopManager.showBtnRechargeInUIMain(),
  }),

  // Ways in from other features. Without anything to sell they stay shut.
  entry('UIFristRechargeGiftBag', {
    open: ({ guiManager, shopManager }) =>
      shopManager.getUIRechargeShowData() !== null && guiManager.pushPanel('UIFristRechargeGiftBag'),
  }),
  entry('UIPackagePopUpHomeNew', {
    open: ({ guiManager, packagePopUpManager }) =>
      packagePopUpManager.hasSupplies() && guiManager.pushPanel('UIPackagePopUpHomeNew'),
  }),
  entry('UIConvertibility', { open: ({ guiManager }) => guiManager.pushPanel('UIConvertibility') }),
];
