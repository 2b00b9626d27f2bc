import {
  BlueButton,
  type BoxProps,
  Button,
  Column,
  Dialog,
  GreenButton,
  GreyButton,
  Heading,
  Image,
  Items,
  Label,
  List,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  ProgressBar,
  prefab,
  RedButton,
  RewardSlot,
  RichText,
  Row,
  Skeleton,
  Stack,
} from '../../../ui/kit';
import { HelperFigure, HelperList } from '../roster/pieces';

const PAGE = 686;
const DIALOG = 626;

/** What an area looks like (`img_icon`), with whatever stands before it. */
const Scene = ({ children, ...props }: BoxProps) => (
  <Stack {...props}>
    <Mask shape="rounded" radius={24} fill>
      <Image name="img_icon" sampleImage="helper_area_1" width={700} height={300} x={0} bottom={0} />
    </Mask>
    {children}
  </Stack>
);

const Name = (props: BoxProps) => (
  <Stack image="ui_title_green" width={300} height={72} padding={[0, 48, 12, 48]} {...props}>
    <Outlined name="lab_name" sample="风车草甸" size={28} width={204} align="center" />
  </Stack>
);

/** What an `AreaPanel` tells of its area. */
const Facts = ({ width }: { width: number }) => (
  <Column image="ui_inset" width={width} padding={[12, 24]} gap={4}>
    <Row width={width - 48} height={44} gap={16} justify="between">
      <Row gap={8} grow>
        <Image image="ui_clock" size={32} />
        <Label name="lab_time" sample="剩余时间：0时42分" size={24} bold grow align="left" />
      </Row>
      <Label name="lab_progress" sample="已调查50%" size={24} color="title" bold width={200} align="right" />
    </Row>
    <Row width={width - 48} height={44} gap={4}>
      <Label text="UIInvestigate_whole" size={24} grow align="left" />
      <Image image="item_keepsake" size={40} />
      <Label name="lab_award" sample="350" size={28} bold width={60} align="right" />
    </Row>
  </Column>
);

/** A row of helpers (`UIItemsEx`), who may have to stand close to each other. */
const Team = () => (
  <Items
    name="UIHelperFigureItem"
    row={<HelperFigure name="" />}
    direction="row"
    gap={4}
    samples={5}
    x={0}
    bottom={8}
  />
);

const area = (
  <Stack view="UIInvestigateItem" width={PAGE} height={236}>
    <Scene fill />
    <Button fill onClick="onBtnClick" />
    <Name left={-4} top={10} />
    <Row image="ui_label_plate" left={16} bottom={14} height={56} width={410} padding={[0, 16]} gap={12}>
      <ProgressBar name="slider" progress={0.5} width={170} />
      <Outlined name="lab_progress" sample="已调查50%" size={24} grow align="center" />
    </Row>
    <Stack name="objExplore" width={180} height={64} right={16} bottom={10}>
      <GreenButton small text="Helper_diaoCha" width={180} onClick="onBtnClick" />
    </Stack>
    <Row
      name="objIng"
      image="ui_label_plate"
      width={200}
      height={72}
      right={16}
      bottom={10}
      gap={4}
      padding={[0, 12, 0, 4]}
      hidden
    >
      <Skeleton skeleton="spine/area_compass" animation="stand" size={56} scale={0.7} />
      <Outlined name="lab_time" sample="07:59:59" size={26} grow align="center" />
    </Row>
    <Stack name="objEvent" width={200} height={80} right={16} bottom={10} hidden>
      <PrimaryButton small text="UIInvestigate_event" width={180} onClick="onBtnClick" />
      <Skeleton skeleton="spine/area_find" animation="stand" size={2} x={84} y={34} />
    </Stack>
  </Stack>
);

const option = (
  <Stack view="UIInvestigateEventSkillItem" width={DIALOG} height={88}>
    <Button name="btn_bg" image="ui_btn_blue" fill onClick="onBtnClick">
      <RichText
        name="lab_skillName"
        sample={['重新码好货物【堆货能手】', 'Load it anew 【Stacker】']}
        size={28}
        color="white"
        width={570}
        align="center"
        y={4}
      />
    </Button>
    <Button name="btn_bgGrey" image="ui_btn_grey" fill onClick="onBtnGreyClick" hidden>
      <Label
        name="lab_skillNameGrey"
        sample={['叫朋友一起来推（0/1）', 'Push it with a friend（0/1）']}
        size={28}
        color="white"
        outline="outlineGrey"
        width={570}
        align="center"
        y={4}
      />
    </Button>
  </Stack>
);

const panels = [
  <Page view="UIInvestigate" title="UIInvestigate_title" ribbon="green" close="btn_closed">
    <List name="UIListView" row={area} grow gap={16} />
  </Page>,

  <Dialog
    view="UIInvestigateDetails"
    title="Helper_diaoCha"
    ribbon="green"
    close="btn_closed"
    width={734}
    height={1230}
    padding={[64, 24, 24, 24]}
  >
    <Scene width={PAGE} height={300}>
      <Name left={-4} top={10} />
      <Team />
    </Scene>
    <Facts width={PAGE} />
    <HelperList grow self="center" />
    <Row gap={24}>
      <GreyButton name="btn_return" text="cancel" onClick="onBtnClosedClick" />
      <PrimaryButton name="btn_go" text="UIInvestigateDetails_go" onClick="onBtngGoClick" />
    </Row>
  </Dialog>,

  <Dialog view="UIInvestigateIng" title="UIInvestigateIng_title" ribbon="green" close="btn_closed">
    <Scene width={DIALOG} height={300}>
      <Name left={-4} top={10} />
      <Skeleton skeleton="spine/area_compass" animation="stand" size={2} right={50} top={52} />
      <Team />
    </Scene>
    <ProgressBar name="slider" progress={0.6} width={DIALOG} />
    <Facts width={DIALOG} />
    <RedButton name="btn_stop" text="UIInvestigateIng_stop" onClick="onBtnStopClick" />
  </Dialog>,

  <Dialog view="UIInvestigateEvent" title="UIInvestigateEvent_title" ribbon="gold" close="btn_closed" live>
    <Scene width={DIALOG} height={260}>
      <HelperFigure left={16} bottom={10} />
      <Column image="ui_bubble" live justify="center" left={170} top={36} width={430} padding={24}>
        <Label
          name="lab_aideDesc"
          sample={['车上好像装着不少好东西！', 'It looks like it’s full of good stuff!']}
          size={26}
          wrap
          width={390}
          align="center"
        />
      </Column>
    </Scene>
    <Label
      name="lab_desc"
      sample="路边停着一辆陷进泥里的货车，车夫急得直跺脚。"
      size={28}
      wrap
      width={590}
      height={80}
      align="center"
    />
    <Items name="UIItemsEx" row={option} gap={12} samples={3} />
    <Row name="objHelp" gap={24} height={80}>
      <Label
        name="lab_helpCnt"
        sample={['好友助力：2', 'Friends who helped: 2']}
        size={26}
        color="title"
        bold
        width={300}
        align="center"
      />
      <BlueButton small text="UIInvestigateEvent_ask" width={220} onClick="onBtnShareClick" />
    </Row>
  </Dialog>,

  <Dialog view="UIInvestigateFinish" title="UIInvestigateFinish_title" ribbon="gold" close="btn_closed">
    <Scene width={DIALOG} height={260}>
      <Name left={-4} top={10} />
      <Skeleton skeleton="spine/area_find" animation="stand" size={2} right={60} top={60} />
    </Scene>
    <Facts width={DIALOG} />
    <Heading text="rewards" />
    <Items name="rewardItems" row={<RewardSlot size={100} />} direction="row" gap={12} height={104} samples={3} />
  </Dialog>,
];

export default panels.map((panel) => prefab(`prefabs/panels/${panel.view}`, panel));
