import {
  Badge,
  BlueButton,
  Box,
  Button,
  Choice,
  CloseHint,
  Column,
  Dialog,
  Fill,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RedDot,
  Row,
  Screen,
  Skeleton,
  Stack,
  TapToClose,
} from '../../ui/kit';
import { PlayerStage } from '../profile/pieces';
import { PLATE } from './badge';

const INSIDE = 686;

/** A title's ribbon with its name. */
const Ribbon = ({ width, size }: { width: number; size: 22 | 30 }) => (
  <Stack width={width} height={width * PLATE}>
    <Image name="titleQuality" sampleImage="title_quality_6" fill />
    <Outlined
      name="labTitleName"
      sample={['雪岭哨兵', 'Snow Guard']}
      size={size}
      width={width * 0.76}
      align="center"
      x={0}
      y={width * PLATE * 0.05}
    />
  </Stack>
);

/** An attribute, or a line between two groups. */
const attribute = (width: number) => (
  <Stack view="UIAttributeAndLineItem" width={width} height={36}>
    <Row name="obj_item" width={width} height={36} x={0} y={0}>
      <Label name="lab_proName" sample="攻击:" size={24} color="soft" grow align="left" />
      <Label name="lab_proValue" sample="+1280" size={24} bold width={110} align="right" />
    </Row>
    <Stack name="obj_line" width={width} height={12} x={0} y={0} hidden>
      <Fill color="line" width={width} height={4} x={0} y={0} />
    </Stack>
  </Stack>
);

const Attributes = ({ name, text, width, height }: { name: string; text: string; width: number; height: number }) => (
  <Inset width={width} height={height} padding={[12, 16]} gap={8} align="center">
    <Label text={text} size={26} color="title" bold width={width - 32} align="center" />
    <Items
      name={name}
      row={attribute(width - 32)}
      scrolls
      grow
      width={width - 32}
      samples={4}
      empty={<Label text="UITitle_noAttributes" size={24} color="soft" />}
    />
  </Inset>
);

// ---- All titles

const Chosen = () => (
  <Column name="UITitleItemInfo" view="UITitleItemInfo" gap={12} height={548} self="stretch">
    <PlayerStage figure="figure" width={INSIDE} height={284} meadow={INSIDE}>
      <Column top={10} x={0} gap={4}>
        <Ribbon width={340} size={30} />
      </Column>
      <Row name="obj_haveTitle" image="ui_label_plate" height={44} padding={[0, 16]} gap={8} right={14} bottom={14}>
        <Outlined name="lab_sxTime" sample="12天23:59:59" size={24} width={170} align="center" />
      </Row>
    </PlayerStage>
    <Row gap={16} height={252}>
      <Attributes name="jiHuoPro" text="UITitle_activation" width={335} height={252} />
      <Attributes name="wearPro" text="UITitle_wearing" width={335} height={252} />
    </Row>
  </Column>
);

const title = (
  <Stack view="UITitleItem" image="ui_card" width={337} height={156}>
    <Image name="objSelect" image="ui_card_on" fill hidden />
    <Button name="btn" fill>
      <Column y={24} x={0}>
        <Ribbon width={300} size={30} />
      </Column>
      <Badge name="objWearSucc" text="UITitle_worn" color="green" height={40} bottom={14} x={0} />
      <Badge name="objCanWearSucc" text="UITitle_canWear" color="blue" height={40} bottom={14} x={0} hidden />
      <Badge name="objNoHave" text="UITitle_notHave" color="grey" height={40} bottom={14} x={0} hidden />
    </Button>
    <RedDot name="obj_Red" top={0} right={0} />
  </Stack>
);

const titles = (
  <Page view="UITitle" title="UITitle_title" help="btn_help" onHelp="onBtnHelpClick" gap={12}>
    <Chosen />
    <Stack height={92} self="stretch">
      <Label
        name="labNoCanWearDesc"
        sample={['通关冒险第12章获得。', 'Clear chapter 12 of the adventure.']}
        size={28}
        color="title"
        bold
        width={660}
        align="center"
      />
      <Label name="objWearSucc" text="UITitle_worn" size={34} color="good" bold x={0} y={0} hidden />
      <PrimaryButton name="btnWear" text="UITitle_wear" onClick="onBtnWearClick" x={0} y={0} hidden />
    </Stack>
    <Row justify="between" height={80}>
      <Label
        name="labCount"
        sample={['当前拥有称号数：3/12', 'Titles you hold: 3/12']}
        size={26}
        bold
        align="left"
        width={390}
      />
      <Choice name="UIPopListCtr" width={270} sample="全部称号" rows={3} />
    </Row>
    <Items
      name="titleUIItemsEx"
      row={title}
      wrap
      gap={12}
      scrolls
      grow
      width={INSIDE}
      samples={6}
      empty={<Label text="UITitle_none" size={26} color="soft" />}
    />
  </Page>
);

// ---- Somebody's title

const Tip = ({ view }: { view: string }) => (
  <Column name={view} view={view} x={0} top={0} width={586} height={620} gap={16} hidden={view !== 'UITitleTipsSelf'}>
    <Ribbon width={380} size={30} />
    <Stack height={44} self="stretch">
      <Row name="obj_haveTitle" gap={8} justify="center" fill>
        <Image image="ui_clock" size={32} />
        <Label name="lab_sxTime" sample="12天23:59:59" size={26} bold width={180} align="center" />
      </Row>
    </Stack>
    <Attributes name="wearPro" text="UITitle_wearing" width={586} height={220} />
    <Attributes name="allJiHuoPro" text="UITitle_allActivation" width={586} height={216} />
  </Column>
);

const tips = (
  <Dialog view="UITitleTips" title="UITitle_title" width={650} height={840}>
    <Box height={620} width={586}>
      <Tip view="UITitleTipsSelf" />
      <Tip view="UITitleTipsOtherPlayer" />
    </Box>
    <BlueButton name="btnTitles" text="UITitle_toTitles" onClick="onBtnTitlesClick" />
  </Dialog>
);

// ---- A new one

const won = (
  <Screen view="UIShowGetTitle">
    <Button name="btnClosed" onClick="onBtnClosedClick" fill />
    <Image
      name="objLightTex"
      image="ui_rays"
      color="gold"
      size={760}
      x={0}
      y={60}
      opacity={200}
      add={{ TweenRotate: {} }}
    />
    <Image name="objLightTex" image="ui_glow" color="#fff3c0" size={620} x={0} y={60} opacity={200} />
    <Skeleton name="objEffect" skeleton="effect/title_appear" size={2} x={0} y={60} hidden />
    <Outlined text="UIShowGetTitle_title" size={48} color="gold" x={0} y={300} />
    <Image name="titleQuality" sampleImage="title_quality_6_big" x={0} y={60} />
    <Outlined
      name="labTitleName"
      sample={['雪岭哨兵', 'Snow Guard']}
      size={48}
      width={350}
      align="center"
      x={0}
      y={0}
    />
    <CloseHint name="labTime" sample="10秒后自动关闭" y={-230} />
    <TapToClose />
  </Screen>
);

export default [
  prefab('prefabs/panels/UITitle', titles),
  prefab('prefabs/panels/UITitleTips', tips),
  prefab('prefabs/panels/UIShowGetTitle', won),
];
