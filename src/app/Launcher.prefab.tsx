import { Column, Outlined, PrimaryButton, ProgressBar, prefab, SafeArea, Screen } from '../ui/kit';
import { HotUpdateView } from './hotUpdate/hotUpdateView';

export default prefab(
  'resources-firstScene',
  'StartNode',
  <Screen name="StartNode">
    <Screen name="Launcher" view="Launcher" fill>
      <Column name="loadingPanel" fill>
        <Column x={0} bottom={200} width={560} gap={16}>
          <PrimaryButton name="button" text="Launcher_retry" onClick="onConfirmClick" />
          <ProgressBar name="barProgress" color="gold" label="labProgress" sample="42%" />
        </Column>
        <SafeArea>
          <Outlined name="labVersions" sample="v0.1.0" size={22} top={12} right={16} />
        </SafeArea>
      </Column>
      <HotUpdateView />
    </Screen>
  </Screen>,
);
