import { type BoxProps, prefab, Skeleton, TabPage } from '../../ui/kit';
import { ActivityTabs, Market, Packs, SignIn, Tasks } from '../activities/activityPages';

const BigWheel = (place: BoxProps) => (
  <Skeleton skeleton="spine/carnival_wheel" animation="turn" loop size={2} scale={0.9} x={0} {...place} />
);

export default [
  prefab(
    'prefabs/panels/UIActivity',
    <ActivityTabs
      view="UIActivity"
      title="UIActivityNewPlayer_title"
      ground="carnival_ground"
      tabs={[
        ['UIActivityNewPlayer_tab1', 'carnival_days'],
        ['UIActivityNewPlayer_tab2', 'carnival_chests'],
        ['UIActivityNewPlayer_tab3', 'carnival_packs'],
        ['UIActivityNewPlayer_tab4', 'carnival_market'],
      ]}
    >
      <BigWheel top={152} />
    </ActivityTabs>,
  ),
  prefab(
    'prefabs/panels/UIActivityLanding',
    <TabPage view="UIActivityLanding">
      <SignIn sky="carnival" day="UIActivityLandingItemNew" promise="UIActivityNewPlayer_signItem7_desc">
        <BigWheel bottom={110} />
      </SignIn>
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityOpenBox',
    <TabPage view="UIActivityOpenBox">
      <Tasks task="UIActivityOpenBoxItem" />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActiveGiftBag',
    <TabPage view="UIActiveGiftBag">
      <Packs isPlain />
    </TabPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityShop',
    <TabPage view="UIActivityShop">
      <Market />
    </TabPage>,
  ),
];
