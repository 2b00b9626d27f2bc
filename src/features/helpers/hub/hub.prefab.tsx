import { EMValueItemId } from '../../../items/enums';
import {
  Button,
  CloseButton,
  Column,
  Dialog,
  IconButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  Resource,
  Row,
  SafeArea,
  Screen,
  Stack,
  TileButton,
  Title,
  template,
} from '../../../ui/kit';
import { FIGURE, HelperFigure } from '../roster/pieces';

/** Where helpers stand, from the middle of the yard; who comes first stands in the middle of the front row. */
const PLACES = [-170, 30].flatMap((y) => [-88, 88, -264, 264].map((x) => ({ x, y })));

const place = ({ x, y }: { x: number; y: number }) => (
  <Stack
    name="UIHelperPos"
    view="UICloneHelperItem"
    props={{ UIHelperFigureItem: template(<HelperFigure />) }}
    {...FIGURE}
    {...{ x, y }}
    scale={1.15}
  />
);

/** The player's number, for those who want to work for him. */
const MyNumber = () => (
  <Row image="ui_card" height={64} padding={[0, 8, 0, 24]} gap={8}>
    <Label text="UIHelper_number" size={24} color="soft" />
    <Label name="lab_UID" sample="100001" size={28} bold color="title" width={130} align="center" />
    <IconButton name="btn_copy" image="ui_copy" size={40} onClick="onBtnCopy" />
  </Row>
);

const hub = (
  <Screen view="UIHelper" blocks>
    <Image image="helper_yard" width={980} height={1797} x={0} y={0} />
    <SafeArea>
      <Row top={16} left={16} height={60} gap={16} besideMenu>
        <Resource name="money" item={EMValueItemId.AideCoin} sample="1280" />
      </Row>
      <Column top={88} x={0} gap={4} belowMenu={8}>
        <Title title="UIHelper_title" ribbon="green" />
        <Row image="ui_label_plate" height={44} padding={[0, 24]}>
          <Outlined
            name="lab_helperNum"
            sample={['助手：3/20', 'Helpers: 3/20']}
            size={24}
            width={200}
            align="center"
          />
        </Row>
      </Column>
      <IconButton name="btnHelp" image="ui_help" size={64} onClick="onBtnHelpClick" left={12} top={88} belowMenu={8} />
      <CloseButton name="btn_closed" right={12} top={88} belowMenu={8} />
      {PLACES.map(place)}
      <Column bottom={16} x={0} gap={16}>
        <MyNumber />
        <Row gap={24}>
          <TileButton
            name="btn_investigate"
            icon="helper_tile_explore"
            text="UIHelper_investigate"
            dot="btn_investigateRed"
            onClick="onBtnInvestigateClick"
          />
          <TileButton
            name="btn_deploy"
            icon="helper_tile_posts"
            text="UIHelper_deploy"
            dot="btn_deployRed"
            onClick="onBtnDeployClick"
          />
          <TileButton
            name="btn_trade"
            icon="helper_tile_market"
            text="UIHelper_trade"
            dot="btn_tradeRed"
            onClick="onBtnTradeClick"
          />
          <TileButton
            name="btn_manage"
            icon="helper_tile_manage"
            text="UIHelper_manage"
            dot="btn_manageRed"
            onClick="onBtnManageClick"
          />
          <TileButton name="btnShare" icon="helper_tile_invite" text="UIHelper_invite" onClick="onBtnShareClick" />
        </Row>
      </Column>
    </SafeArea>
  </Screen>
);

const invite = (
  <Dialog view="UIHelperInvite" title="UIHelperInvite_title" ribbon="green" gap={24} live>
    <Image image="helper_invitation" width={560} height={230} />
    <Label text="UIHelperInvite_desc" size={28} width={580} wrap align="center" />
    <MyNumber />
    <Label text="UIHelperInvite_how" size={24} color="soft" width={580} wrap align="center" />
    <Stack name="objShare" width={330} height={96}>
      <PrimaryButton name="btnShare" text="UIHelperInvite_share" width={330} onClick="onBtnShareClick" />
    </Stack>
  </Dialog>
);

const WIDTH = 686;
const SLOT = { width: 150, height: 160 };

const slot = (
  <Stack name="places" view="UIHelperDeployItemPlayerItem" {...SLOT}>
    <Stack name="obj_nolock" fill>
      <Button name="obj_add" image="ui_slot" fill onClick="onBtnAdd">
        <Image image="ui_plus" size={56} />
      </Button>
      <Button name="obj_haveItem" image="ui_card" fill onClick="onBtnItem" hidden>
        <Stack size={100} top={10} x={0}>
          <Image image="ui_head_frame" fill />
          <Image name="player_icon" view="UIPlayerIcon" image="icon_defaultavatar" size={82} />
        </Stack>
        <Outlined name="lab_helperlevel" sample="Lv.12" size={22} top={84} x={0} width={100} align="center" />
        <Label name="lab_playername" sample="风起长林" size={22} bold bottom={10} x={0} width={138} align="center" />
      </Button>
    </Stack>
    <Button name="obj_lock" image="ui_slot_lock" fill onClick="onBtnLock" hidden>
      <Outlined
        name="lab_area"
        sample={['蘑菇林地', 'Mushroom Wood']}
        size={22}
        width={142}
        height={56}
        bottom={4}
        align="center"
        wrap
      />
    </Button>
  </Stack>
);

const line = (
  <Row view="UIHelperDeployItemDownItem" width={WIDTH - 56} height={36} gap={8}>
    <Image image="ui_check" size={28} />
    <Label
      name="lab"
      sample="【割草好手】坐骑探索获得的粮草增加10%"
      size={24}
      color="good"
      width={WIDTH - 96}
      align="left"
    />
  </Row>
);

const post = (
  <Column view="UIHelperDeployItem" image="ui_card" width={WIDTH} padding={[16, 16, 16, 16]} gap={12} live>
    <Row gap={16} width={WIDTH - 32} height={SLOT.height}>
      <Stack width={152} height={SLOT.height}>
        <Image name="imgPost" sampleImage="helper_post_4" fill />
        <Outlined
          name="labName"
          sample={['竞技场', 'Treasure']}
          size={24}
          bottom={8}
          x={0}
          width={144}
          align="center"
        />
      </Stack>
      {slot}
      {slot}
      {slot}
    </Row>
    <Inset width={WIDTH - 32} padding={[8, 12]} live>
      <Label
        name="labNoLines"
        sample={['适合：【割草好手】 【驯马师】', 'Useful: “Reaper” “Horse Whisperer”']}
        size={22}
        color="soft"
        width={WIDTH - 56}
        align="center"
        wrap
      />
      <Items name="lines" row={line} gap={0} width={WIDTH - 56} fits samples={2} />
    </Inset>
  </Column>
);

const deploy = (
  <Page view="UIHelperDeploy" title="UIHelperDeploy_title" close="btn_closed" align="center">
    <Items name="UIItemsEx" row={post} gap={16} width={WIDTH} grow scrolls samples={4} />
  </Page>
);

export default [
  prefab('prefabs/panels/UIHelper', hub),
  prefab('prefabs/panels/UIHelperInvite', invite),
  prefab('prefabs/panels/UIHelperDeploy', deploy),
];
