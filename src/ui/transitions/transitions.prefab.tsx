import { Fill, Outlined, prefab, Screen, Skeleton, Stack } from '../kit';

const overlay = (view: string, opacity: number) =>
  prefab(
    `prefabs/panels/${view}`,
    <Screen name={view} view={view} blocks>
      <Fill name="anim" color="shade" fill opacity={opacity} />
    </Screen>,
  );

export default [
  overlay('UIPanelTransitionShow', 0),
  overlay('UIPanelTransitionHide', 255),
  prefab(
    'prefabs/panels/UISceneChanged',
    <Screen name="UISceneChanged" view="UISceneChanged" blocks align="center" justify="center">
      <Skeleton name="db" skeleton="spine/curtain" loop={false} width={4} height={4} />
      <Stack name="labNode" width={600} height={80} y={-190}>
        <Outlined name="labPoint" sample="正在前往战场..." size={36} />
      </Stack>
    </Screen>,
  ),
];
