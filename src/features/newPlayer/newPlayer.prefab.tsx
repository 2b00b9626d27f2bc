import { type BoxProps, prefab, Skeleton, TabPage } from '../../ui/kit';
import { ActivityTabs, Market, Packs, SignIn, Tasks } from '../activities/activityPages';

const Chick = (place: BoxProps) => (
  <Skeleton skeleton="spine/welcome_chick" animation="stand" loop size={2} x={0} {...place} />
);

export default [
  prefab(
    'prefabs/panels/UIActivityNewPlayer',
    <ActivityTabs
      view="UIActivityNewPlayer"
      title="UIActivityNewPlayer_frame"
      ribbon="blue"
      ground="welcome_ground"
      tabs={[
        ['UIActivityNewPlayer_tab1', 'welcome_days'],
        ['UIActivityNewPlayer_tab2', 'welcome_tasks'],
        ['UIActivityNewPlayer_tab3', 'welcome_packs'],
        ['UIActivityNewPlayer_tab4', 'welcome_market'],
      ]}
    >
      <Chick top={224} />
    </ActivityTabs>,
  ),
  prefab(
    'prefabs/panels/UIActivityNewPlayerSignIn',
    <TabPage view="UIActivityNewPlayerSignIn">
      <SignIn sky="welcome" promise="UIActivityNewPlayer_signItem7_desc">
        <Chick bottom={38} />
      </SignIn>
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityNewPlayerTask',
    <TabPage view="UIActivityNewPlayerTask">
      <Tasks />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityNewPlayerShop',
    <TabPage view="UIActivityNewPlayerShop">
      <Packs />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityNewPlayerBlackMall',
    <TabPage view="UIActivityNewPlayerBlackMall">
      <Market />
    </TabPage>,
  ),
];
