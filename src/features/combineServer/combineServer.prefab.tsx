import { prefab, TabPage } from '../../ui/kit';
import { ActivityTabs, Market, Packs, SignIn, Tasks } from '../activities/activityPages';

export default [
  prefab(
    'prefabs/panels/UIActivityCombineServer',
    <ActivityTabs
      view="UIActivityCombineServer"
      title="UIActivityCombineServer_title"
      ribbon="purple"
      ground="merger_ground"
      tabs={[
        ['UIActivityCombineServer_tab1', 'merger_days'],
        ['UIActivityCombineServer_tab2', 'merger_goals'],
        ['UIActivityCombineServer_tab3', 'merger_packs'],
        ['UIActivityCombineServer_tab4', 'merger_market'],
      ]}
    />,
  ),
  prefab(
    'prefabs/panels/UIActivityCombineServerSignIn',
    <TabPage view="UIActivityCombineServerSignIn">
      <SignIn sky="merger" promise="UIActivityCombineServer_signItem7_desc" />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityCombineServerTask',
    <TabPage view="UIActivityCombineServerTask">
      <Tasks />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityCombineServerShop',
    <TabPage view="UIActivityCombineServerShop">
      <Packs isPlain />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityCombineServerBlackMall',
    <TabPage view="UIActivityCombineServerBlackMall">
      <Market />
    </TabPage>,
  ),
];
