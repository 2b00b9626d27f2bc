import {
  BlueButton,
  Card,
  Dialog,
  Empty,
  GreenButton,
  Image,
  Input,
  Items,
  Label,
  Page,
  PriceButton,
  PrimaryButton,
  prefab,
  Row,
  Stack,
} from '../../../ui/kit';
import { WIDTH } from '../pieces';

/** Widths of the list's columns. */
const [FLAG, NAME, LEVEL, COUNT, JOIN] = [64, 184, 92, 96, 170];

const guild = (
  <Card view="UIGuildListItem" width={WIDTH} height={112} gap={12}>
    <Stack width={FLAG} height={64}>
      <Image name="flag" image="guild_flag_1" />
    </Stack>
    <Label name="labName" sample="晨曦骑士团" size={28} bold width={NAME} align="left" />
    <Label name="labLevel" sample="20" size={26} width={LEVEL} align="center" />
    <Label name="labCount" sample="24/100" size={26} width={COUNT} align="center" />
    <Stack width={JOIN} height={80}>
      <GreenButton
        small
        name="btnJoin"
        label="labJoin"
        sample={['申请加入', 'Apply']}
        width={JOIN}
        height={80}
        onClick="onBtnJoinClick"
      />
      <Row name="objApplied" gap={8} hidden>
        <Image image="ui_check" size={40} />
        <Label text="UIGuildList_btnApplyJoinSucc" size={26} color="good" bold />
      </Row>
    </Stack>
  </Card>
);

export default [
  prefab(
    'prefabs/panels/UIGuildList',
    <Page
      view="UIGuildList"
      title="UIGuildList_title"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      footer={
        <>
          <BlueButton name="btnUpdate" text="UIGuildList_btnChanged" width={280} onClick="onBtnUpdateClick" />
          <PrimaryButton name="btnCreate" text="UIGuildList_btnCreate" width={280} onClick="onBtnCreateClick" />
        </>
      }
    >
      <Image image="guild_road" width={WIDTH} height={200} />
      <Row gap={12}>
        <Input name="input" hint="UIGuildList_input" maxLength={10} height={80} grow />
        <BlueButton
          small
          name="btnSearch"
          text="UIGuildList_btnSearch"
          width={150}
          height={80}
          onClick="onBtnSearchClick"
        />
      </Row>
      <Row gap={12} width={WIDTH} justify="start" padding={[0, 16]}>
        <Label text="UIGuildList_desc1" size={24} color="soft" width={FLAG + 12 + NAME} align="left" />
        <Label text="UIGuildList_desc2" size={24} color="soft" width={LEVEL} align="center" />
        <Label text="UIGuildList_desc3" size={24} color="soft" width={COUNT} align="center" />
      </Row>
      <Items
        name="UIItemsEx"
        row={guild}
        gap={12}
        width={WIDTH}
        grow
        scrolls
        samples={6}
        empty={<Empty text="guild_nowIsNoGuild" />}
      />
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIGuildCreate',
    <Dialog view="UIGuildCreate" title="UIGuildCreate_title" ribbon="gold" width={620} gap={24}>
      <Stack width={520} height={180}>
        <Image image="guild_pennant_leader" width={165} height={180} />
        <Image image="guild_leader" size={88} x={0} y={8} />
      </Stack>
      <Input name="input" hint="UIGuildCreate_input" maxLength={10} width={480} align="center" />
      <PriceButton
        name="btnCreate"
        text="UIGuildCreate_btnCreate"
        cost="cost"
        sampleIcon="icon_diamond"
        sample="200"
        onClick="onBtnCreateClick"
      />
    </Dialog>,
  ),
];
