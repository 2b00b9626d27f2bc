import { EMFunctionType } from '../../app/EMFunctionType';
import { SwitchKeys } from '../../app/SwitchKeys';
import { dots, type Rule, whileOpen } from '../../ui/redDots/dots';
import { EMShopType } from '../shops/EMShopType';
import { FireworksTimeState } from './FireworksTimeState';

/** The operator can switch the festival off. */
const whileOn = <Rules extends Record<string, Rule>>(rules: Rules) =>
  Object.fromEntries(
    Object.entries(rules).map(([name, rule]): [string, Rule] => [
      name,
      (game) => game.switchManager.get(SwitchKeys.Fireworks) && rule(game),
    ]),
  ) as Rules;

export default dots({
  Fireworks: whileOpen(
    EMFunctionType.FireWorks,
    whileOn({
      FireworksMake: ({ actFireworksManager, staticConfig }) =>
        staticConfig.FireworksComposeConfigList.some((recipe) => actFireworksManager.canMake(recipe)),
      FireWorksBloom({ actFireworksManager }) {
        const act = actFireworksManager.fireworksBaseData;
        return actFireworksManager.activeIsOpen() && !!act && act.firecracker + act.fireworks > 0;
      },
      FireWorksMakeAward: ({ actFireworksManager }) => actFireworksManager.IsMakeAward,
      FireWorksWatchAward: ({ actFireworksManager }) => actFireworksManager.IsSetOffAward,
      FireworksTaskAward: ({ actFireworksManager, staticConfig }) =>
        staticConfig.FireworksTaskConfigList.some(({ id }) => actFireworksManager.canGetTaskAward(id)),
      FireWorksEntrust({ actFireworksManager }) {
        const orders = actFireworksManager.getMarketDelegateList();
        const isInFullSwing = actFireworksManager.timeState === FireworksTimeState.normal;
        return isInFullSwing ? orders.some(({ cnt, finishNum }) => cnt > 0 && finishNum > 0) : orders.length > 0;
      },
      FireWorksGift: ({ shopManager }) => shopManager.hasGifts(EMShopType.FireworksGift),
    }),
  ),
});
