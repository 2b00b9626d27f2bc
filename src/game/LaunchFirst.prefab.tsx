import { Logo } from '../features/login/Logo';
import { Box, Image, Outlined, PrimaryButton, prefab, SafeArea, Screen, Skeleton, Stack } from '../ui/kit';

/** Of the kind that stands at the foot of every first screen. */
const Notice = ({ name, text }: { name: string; text: string }) => (
  <Outlined name={name} text={text} size={22} width={700} wrap align="center" x={0} bottom={32} hidden />
);

export default [
  prefab(
    'resources-startSpine',
    'LaunchFirst',
    <Screen name="startNode" view="LaunchFirst">
      <Box name="scenery" fill>
        <Image image="bg_login" width={980} x={0} />
        <Logo name="logoIcon" image="logo" y={440} />
        <Logo name="logoIcon1" image="logo_mirvo" y={440} />
        <Stack name="loadingNode" size={200} x={0} bottom={330} />
        <SafeArea>
          <Outlined name="tipsNormal" text="LaunchFirst_edition" size={22} x={0} bottom={140} hidden />
          <Notice name="tipsPay" text="LaunchFirst_health" />
          <Notice name="tipsPay1" text="LaunchFirst_payments" />
        </SafeArea>
      </Box>
      <PrimaryButton name="btnRetry" literal="重新加载 · Reload" onClick="onBtnRetryClick" x={0} bottom={200} hidden />
    </Screen>,
  ),
  prefab(
    'resources-startSpine',
    'se_loading_01',
    <Skeleton skeleton="spine/loading" bundle="resources-startSpine" animation="stand" size={200} />,
  ),
];
