import {
  BlueButton,
  Card,
  Column,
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

const guild = (
  <Card view="UIGuildListItem" width={WIDTH} height={128} gap={12}>
    <Image name="flag" image="guild_flag_1" />
    <Column grow align="stretch" gap={4}>
      <Label name="labName" sample="晨曦骑士团" size={30} bold width={320} align="left" />
      <Row gap={16}>
        <Label
          name="labLevel"
          sample={['入团等级 20', 'From level 20']}
          size={24}
          color="soft"
          width={190}
          align="left"
        />
        <Label name="labCount" sample="24/100" size={24} color="soft" width={110} align="left" />
      </Row>
    </Column>
    <Stack width={190} height={80}>
      <GreenButton
        small
        name="btnJoin"
        label="labJoin"
        sample={['申请加入', 'Apply']}
        width={190}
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
