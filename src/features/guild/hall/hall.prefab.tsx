import { EMValueItemId } from '../../../items/enums';
import {
  Button,
  Column,
  Dialog,
  IconButton,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PageTab,
  PrimaryButton,
  prefab,
  Resource,
  Row,
  ScrollView,
  Skeleton,
  Stack,
} from '../../../ui/kit';
import { ShopGoods } from '../../activities/activityPages';
import { GuildPage, HALL, WIDTH } from '../pieces';

/** A chair at the table, and who sits there. */
const Seat = ({ x, leader }: { x: number; leader?: boolean }) => (
  <Stack
    name={leader ? 'throne' : 'chairs'}
    view="GuildSeat"
    width={118}
    height={168}
    x={x}
    bottom={leader ? 44 : 24}
    scale={leader ? 1.08 : 1}
  >
    <Image image={leader ? 'guild_throne' : 'guild_chair'} fill />
    <Button name="fellow" fill add={{ UIPlayerIconEx: {} }}>
      <Mask shape="rounded" radius={46} width={92} height={120} x={0} bottom={28}>
        <Image name="UIPlayerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={104} x={0} y={2} />
      </Mask>
      {leader && <Image image="guild_leader" size={48} x={0} top={-26} />}
    </Button>
  </Stack>
);

const Hall = () => (
  <Stack width={WIDTH} height={HALL} image="guild_hall">
    <Skeleton skeleton="spine/guild_torch" animation="burn" loop size={2} x={-246} top={104} />
    <Skeleton skeleton="spine/guild_torch" animation="burn" loop size={2} x={246} top={104} />
    <Seat x={-252} />
    <Seat x={-128} />
    <Seat x={128} />
    <Seat x={252} />
    <Seat x={0} leader />
    <Image image="guild_table" width={WIDTH} height={88} bottom={0} />
    <Image image="guild_mug" x={-190} bottom={60} />
    <Image image="guild_meat" x={-66} bottom={58} />
    <Image image="guild_mug" x={70} bottom={60} />
    <Image image="guild_mug" x={190} bottom={60} />
    <Outlined name="labId" sample="ID：1013" size={24} x={-190} bottom={18} width={220} align="center" />
    <Outlined
      name="labCount"
      sample={['团员 24/100', 'Members 24/100']}
      size={24}
      x={170}
      bottom={18}
      width={260}
      align="center"
    />
    <IconButton
      name="btnGuildSetting"
      image="guild_gear"
      size={60}
      onClick="onBtnGuildSettingClick"
      top={12}
      right={12}
      hidden
    />
    <Button name="btnWxQun" onClick="onBtnWxQun" width={230} height={60} top={12} left={12} hidden>
      <Image image="guild_code" size={48} left={6} top={8} />
      <Outlined text="UIGuildNew_btnWxQun" size={22} left={64} width={166} top={17} align="left" />
    </Button>
  </Stack>
);

export default [
  prefab(
    'prefabs/panels/UIGuildNew',
    <Page
      view="UIGuildNew"
      titleName="labName"
      sampleTitle="晨曦骑士团"
      tabs={
        <>
          <PageTab name="tabs" icon="guild_tab_chat" text="UIGuildNew_tab1_chat" dot="chatRed" chosen />
          <PageTab name="tabs" icon="guild_tab_members" text="UIGuildNew_tab2_member" dot="memberRed" />
          <PageTab name="tabs" icon="guild_tab_raids" text="UIGuildNew_tab3_fubtn" dot="raidRed" />
          <PageTab name="tabs" icon="guild_tab_shop" text="UIGuildNew_tab4_shop" />
        </>
      }
    >
      <Hall />
      <Stack grow />
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIGuildShop',
    <GuildPage view="UIGuildShop">
      <Row justify="center">
        <Resource name="money1" item={EMValueItemId.GuildRaceTicket} />
      </Row>
      <Items
        name="UIItemsEx"
        row={<ShopGoods />}
        direction="row"
        wrap
        gap={12}
        width={WIDTH}
        grow
        scrolls
        samples={6}
      />
    </GuildPage>,
  ),

  prefab(
    'prefabs/panels/UIGuildNotice',
    <Dialog view="UIGuildNotice" title="UIGuildMember_title" ribbon="blue" width={640} gap={24}>
      <Stack image="guild_board" width={560} height={420}>
        <ScrollView fill={[48, 32, 32, 32]} live>
          <Label name="label" sample="欢迎来到骑士团！" size={28} width={496} wrap align="left" />
        </ScrollView>
        <Image image="guild_pin" x={0} top={-6} />
      </Stack>
      <PrimaryButton name="btn" text="determine" onClick="onBtnClosedClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIGuildWXGroup',
    <Dialog view="UIGuildWXGroup" title="UIGuildWXGroup_title" ribbon="green" width={640} gap={24}>
      <Label text="UIGuildWXGroup_desc" size={26} width={540} wrap align="center" />
      <Stack width={320} height={320}>
        <Button name="canAdd" image="ui_inset" fill onClick="onCanAddClick">
          <Column gap={8}>
            <Image image="ui_plus" size={88} />
            <Label text="UIGuildWXGroup_add" size={26} color="soft" />
          </Column>
        </Button>
        <Stack name="nocanAdd" image="ui_inset" fill hidden>
          <Column gap={8}>
            <Image image="guild_code" size={120} />
            <Label text="UIGuildWXGroup_done" size={26} color="soft" />
          </Column>
        </Stack>
        <Image name="code" size={300} hidden />
      </Stack>
      <Label
        name="time"
        sample={['23/03/22 16:22:22上传', 'Uploaded 23/03/22 16:22:22']}
        size={24}
        color="soft"
        width={540}
        align="center"
      />
      <PrimaryButton name="btnLook" text="UIGuildWXGroup_look" onClick="onBtnLookClick" />
    </Dialog>,
  ),
];
