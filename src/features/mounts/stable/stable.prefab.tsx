import { EMValueItemId } from '../../../items/enums';
import {
  Badge,
  BlueButton,
  Box,
  Button,
  Column,
  Cost,
  Dialog,
  GreyButton,
  Image,
  Inset,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PriceButton,
  PrimaryButton,
  prefab,
  RedButton,
  Resource,
  Row,
  Stack,
  TileButton,
} from '../../../ui/kit';
import { MountSlot, Stand } from '../pieces';

const WIDTH = 686;
const CELL = 116;

const pip = (
  <Row view="UIMountJieDuanStateItem" height={48} width={88}>
    <Stack size={48}>
      <Image image="mount_pip" size={40} />
      <Image name="objSelectList" image="mount_pip_on" size={44} hidden />
    </Stack>
    <Image name="obj_line" image="ui_chevron_right" size={24} margin={[0, 0, 0, 8]} />
  </Row>
);

const cell = (
  <Stack view="UIMountGridItem" size={CELL}>
    <Button name="objOpen" fill onClick="onBtnClick">
      <Image name="objNoHave" image="ui_slot" fill />
      <MountSlot name="objHave" size={CELL} hidden>
        <Outlined name="labLevel" sample="Lv.12" size={22} bottom={6} right={10} left={6} align="right" />
        <Image name="objUsed" image="ui_check" size={40} top={0} left={0} hidden />
      </MountSlot>
      <Image name="objSelect" image="ui_slot_on" fill hidden />
    </Button>
    <Button name="objNoOpen" image="ui_slot_lock" fill onClick="onBtnBuyClick" hidden />
  </Stack>
);

const attribute = (
  <Row view="UIExplainedAttribute" width={300} height={34} gap={8}>
    <Label name="labProName" sample={['暴击伤害:', 'Defence Bonus:']} color="soft" grow align="left" />
    <Label name="labProValue" sample="14.5%" bold width={96} align="right" />
  </Row>
);

const Attributes = ({ title, list }: { title: string; list: string }) => (
  <Column grow gap={4} align="stretch">
    <Label text={title} size={24} bold color="title" align="center" />
    <Items name={list} row={attribute} samples={4} width={300} height={136} self="center" />
  </Column>
);

const Scene = () => (
  <Stack width={WIDTH} height={420}>
    <Mask shape="rounded" radius={28} fill>
      <Image image="mount_stable" fill />
    </Mask>
    <Stack name="objHaveMount" fill>
      <Stand name="mountIcon" lit={false} size={300} zoom={1.8} x={4} y={-28} />
      <Box name="effect" size={2} x={0} y={-130} />
      <Row image="ui_label_plate" height={56} padding={[0, 24]} gap={12} x={0} top={20}>
        <Outlined name="labMountName" sample="金鬃狮王" size={32} width={220} align="center" />
        <Outlined name="labMountLevel" sample="lv.12" size={26} />
      </Row>
      <Badge label="labPingJia" sample="史诗的" color="gold" width={176} bottom={16} x={0} />
      <Column right={12} top={24} gap={12}>
        <TileButton name="btnHeCheng" icon="mount_combine" text="UIMount_combine" onClick="onBtnHeChengClick" />
        <TileButton name="btnSell" icon="mount_release" text="UIMount_release" onClick="onBtnSellClick" />
      </Column>
    </Stack>
    <Column left={12} top={24} gap={12}>
      <TileButton name="btnBuyMount" icon="mount_fair" text="UIMount_fair" onClick="onBtnBuyMountClick" />
      <TileButton
        name="btnSearch"
        icon="mount_explore"
        text="UIMount_explore"
        dot="btnSearchRed"
        onClick="onBtnSearchClick"
      />
    </Column>
  </Stack>
);

/** Its stage, and the levels of that. */
const Growth = () => (
  <Row name="objStage" width={WIDTH} height={56} justify="center" gap={16}>
    <Stack image="ui_badge_gold" height={48} width={56}>
      <Outlined name="labMountJieDuan" sample="3" size={28} />
      <Box name="effectJieDuanLevelChanged" size={2} x={0} y={0} />
    </Stack>
    <Items name="jieduanUIItemsEx" row={pip} direction="row" gap={0} samples={5} width={450} height={48} />
  </Row>
);

const Actions = () => (
  <Row height={96} gap={24}>
    <Stack width={240} height={92}>
      <BlueButton name="btnUsed" text="UIMount_ride" onClick="onBtnUsedClick" />
      <Stack name="objUsedIng" image="ui_label_plate" width={220} height={64} hidden>
        <Outlined text="UIMount_riding" size={30} color="gold" width={190} align="center" />
      </Stack>
    </Stack>
    <Stack width={330} height={96}>
      <Stack name="objCanLevelUp" fill>
        <PriceButton
          name="btnLevelUp"
          text="levelUp"
          cost="btnLevelUpUICostIdNum"
          sampleIcon="item_grain"
          sample="240"
          onClick="onBtnLevelUpClick"
        />
      </Stack>
      <Stack name="objMaxLevel" image="ui_label_plate" width={300} height={64} hidden>
        <Outlined text="UIMount_fullyGrown" size={30} color="gold" width={260} align="center" />
      </Stack>
    </Stack>
  </Row>
);

export default [
  prefab(
    'prefabs/panels/UIMount',
    <Page
      view="UIMount"
      title="UIMount_title"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      close="btnClose"
      align="center"
      gap={12}
      resources={
        <>
          <Resource name="money_liangcao" item={EMValueItemId.Grain} />
          <Resource name="money_hechengTiket" item={EMValueItemId.MountCombineTicket} />
        </>
      }
    >
      <Scene />
      <Stack width={WIDTH} height={366}>
        <Column name="objHaveMount" fill gap={12}>
          <Growth />
          <Inset direction="row" width={WIDTH} padding={[12, 24]} gap={32}>
            <Attributes title="UIMount_base" list="basePros" />
            <Attributes title="UIMount_special" list="addPros" />
          </Inset>
          <Actions />
        </Column>
        <Column name="objNoHaveMount" fill gap={32} justify="center" hidden>
          <Label text="UIMount_none" size={30} width={560} wrap align="center" />
          <PrimaryButton name="btnToFair" text="UIMount_toFair" width={330} onClick="onBtnBuyMountClick" />
        </Column>
      </Stack>
      <Row width={WIDTH} height={64} justify="between">
        <Label name="labGridCount" sample={['我的坐骑 12/20', 'My mounts 12/20']} size={28} bold color="title" />
        <BlueButton
          small
          name="btnBuyGrid"
          icon="ui_plus"
          text="UIMount_buyGrid"
          width={210}
          onClick="onBtnBuyGridClick"
        />
      </Row>
      <Items name="mountUIItemsEx" row={cell} wrap scrolls grow width={5 * CELL + 4 * 16} gap={16} samples={20} />
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIMountBuyGrid',
    <Dialog view="UIMountBuyGrid" title="UIMountBuyGrid_title" width={600} gap={32}>
      <Row gap={16}>
        <Image image="ui_slot_lock" size={CELL} />
        <Image image="ui_chevron_right" size={40} />
        <Image image="ui_slot_plus" size={CELL} />
      </Row>
      <Label text="UIMountBuyGrid_desc" size={28} width={520} wrap align="center" />
      <Cost name="cost" sampleIcon="icon_diamond" sample="150" />
      <PrimaryButton name="btnBuy" text="buy" onClick="onBtnBuyClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIMountSell',
    <Dialog view="UIMountSell" title="UIMountSell_title" width={600} close="btnClose">
      <Stand name="stand" size={260} />
      <Label
        name="labLevelName"
        sample={['Lv.12 金鬃狮王', 'Lv.12 Goldhorn Moose']}
        size={30}
        bold
        width={500}
        align="center"
      />
      <Label text="UIMountSell_desc" size={26} color="soft" width={520} wrap align="center" />
      <Row image="ui_label_plate" height={56} padding={[0, 24]} gap={12}>
        <Image name="moneyIcon" sampleImage="item_reins" size={48} />
        <Outlined name="labMoney" sample="150" size={30} />
      </Row>
      <Row gap={24}>
        <GreyButton name="btnCancel" text="UIMountSell_keep" onClick="onBtnClosedClick" />
        <RedButton name="btnConfirm" text="UIMount_release" onClick="onBtnConfirmClick" />
      </Row>
    </Dialog>,
  ),
];
