/*
 * Lays out what stands on the screen from the loading bar on: the loading panel, the update view
 * over it, and then the containers that Launcher hands to the game as its layers. The names tie it
 * to the code, since Launcher declares its nodes under the same ones.
 */
import { Box, Column, Outlined, PrimaryButton, ProgressBar, prefab, SafeArea, Screen, Stack } from '../ui/kit';
import { HotUpdateView } from './hotUpdate/hotUpdateView';

/**
 * LaunchFirst loads it by this bundle and name and listens for "started" on the node "Launcher"
 * inside, so these strings change together.
 */
export default prefab(
  'resources-firstScene',
  'StartNode',
  <Screen name="StartNode">
    <Screen name="Launcher" view="Launcher" fill>
      <Column name="loadingPanel" fill>
        <Column x={0} bottom={200} width={560} gap={16}>
          <PrimaryButton name="button" literal="重新加载 · Reload" onClick="onConfirmClick" />
          <ProgressBar name="barProgress" color="gold" label="labProgress" sample="42%" />
        </Column>
        <SafeArea>
          <Outlined name="labVersions" sample="v0.1.0" size={22} top={12} right={16} />
        </SafeArea>
      </Column>
      <HotUpdateView />
      <Screen name="layers" fill>
        <Box name="objPanelContainer" fill>
          <Box name="nodeMask" color="#1c1009" opacity={170} fill blocks hidden />
        </Box>
        <Box name="objEffectContainer" fill />
        <Box name="guideParent" fill>
          <Stack name="guideLayer" size={0} x={0} hidden />
        </Box>
        <Box name="itemTipsPrefab" fill />
        <Box name="messProItem" fill />
        <Box name="objPanelTransitionContainer" fill />
        <Box name="objTipsContainer" fill />
      </Screen>
    </Screen>
  </Screen>,
);
