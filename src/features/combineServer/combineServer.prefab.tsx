import { prefab, TabPage } from '../../ui/kit';
import { ActivityTabs, Market, Packs, SignIn, Tasks } from '../activities/activityPages';

const BANNER = 'merger_banner';

export default [
  prefab(
    'prefabs/panels/UIActivityCombineServer',
    <ActivityTabs
      view="UIActivityCombineServer"
      title="UIActivityCombineServer_title"
      ribbon="purple"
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
      <SignIn banner={BANNER} promise="UIActivityCombineServer_signItem7_desc" />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityCombineServerTask',
    <TabPage view="UIActivityCombineServerTask">
      <Tasks banner={BANNER} />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityCombineServerShop',
    <TabPage view="UIActivityCombineServerShop">
      <Packs banner={BANNER} />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityCombineServerBlackMall',
    <TabPage view="UIActivityCombineServerBlackMall">
      <Market banner={BANNER} />
    </TabPage>,
  ),
];
