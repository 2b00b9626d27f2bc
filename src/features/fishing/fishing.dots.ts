import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';

export default dots({
  Fish: whileOpen(EMFunctionType.Fish, {
    FishOrder: ({ fishManager }) => fishManager.orderKeys.some((key) => fishManager.orderTaskRed(key)),
    FishShop: ({ fishManager }) => fishManager.fishShopRed(),
    FishAtlas: ({ fishManager, staticConfig }) =>
      staticConfig.FishAtlasConfigList.some(({ id }) => fishManager.fishAtlasItemRed(id)),
    FishBox: {
      FishBoxLvUp: ({ fishManager }) => fishManager.canBoxLevelUp,
      FishBoxUseSpeed: ({ fishManager }) => fishManager.canSpeedBoxUp,
    },
    FishSceneUnLock: ({ fishManager }) => fishManager.hasNewScene,
    FishEquipCanBreak: ({ fishManager, rootModel }) =>
      [...(rootModel.player?.fishEquips.keys() ?? [])].some((slot) => fishManager.equipCanBreak(slot)),
  }),
});
