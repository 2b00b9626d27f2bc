import { EMFunctionType } from '../../app/EMFunctionType';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.FireWorks, {
    needs: 'fireworksAct',
    open: ({ guiManager }) => guiManager.pushPanel('UIActFireworksBloom'),
    locked({ staticConfig }) {
      const task = staticConfig.getMainTaskConfigById(staticConfig.SettingConfig.UnlockFireworks);
      return StringUtil.stringFormat(UIText.UIMain_fireworksLevel, task?.targetValue1 ?? 0);
    },
    isRed: ({ actFireworksManager }) => actFireworksManager.showRed(),
    onMainScreen({ actFireworksManager: manager, rootModel }, scope) {
      const hasArrived = () => !!manager.fireworksBaseData;
      const enter = () => hasArrived() && manager.onEnterMainUI();
      scope.follow(hasArrived, enter);
      scope.listen(rootModel, 'reconnect', enter);
    },
  }),
];
