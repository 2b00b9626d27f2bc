import { EMValueItemId } from '../../../items/enums';
import {
  BlueButton,
  Box,
  Button,
  Column,
  Cost,
  Image,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RedButton,
  Resource,
  Row,
  Stack,
} from '../../../ui/kit';
import { Sky, WIDTH, Wing } from '../pieces';

const ORB = 148;

/** Around the wing, from the upper left on. */
const PLACES = [
  [-1, 1],
  [1, 1],
  [-1, 0],
  [1, 0],
  [-1, -1],
  [1, -1],
];

const Orb = ([side, row]: number[]) => (
  <Stack
    name="UIWingEnergizeItemList"
    view="UIWingEnergizeItem"
    size={ORB}
    x={side * (WIDTH / 2 - ORB / 2 - 16)}
    y={row * 210 - 90}
  >
    <Button fill onClick="onBtnClick">
      <Image name="objSelect" image="wing_orb_light" size={ORB + 44} x={0} y={0} hidden />
      <Image image="wing_orb" size={ORB} x={0} y={0} />
      <Image name="icon" sampleImage="wing_power_2" size={64} x={0} y={14} />
      <Outlined name="labName" sample={['生命', 'Defence']} size={24} width={130} align="center" x={0} y={-26} />
      <Stack image="ui_badge_purple" width={96} height={44} x={0} bottom={-18}>
        <Outlined name="labLevel" sample="Lv.12" size={24} width={86} align="center" />
      </Stack>
    </Button>
  </Stack>
);

export default prefab(
  'prefabs/panels/UIWingEnergize',
  <Page
    view="UIWingEnergize"
    title="UIWingEnergize_title"
    ribbon="blue"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    close="btnClsoed"
    align="center"
    resources={
      <>
        <Resource name="wingGodTicket" item={EMValueItemId.WingGodTicket} />
        <Resource name="glod" item={EMValueItemId.Gold} />
      </>
    }
  >
    <Sky height={600} grow>
      <Wing name="sp_wing" size={300} zoom={2.1} x={0} y={15} />
      {PLACES.map(Orb)}
      <Box name="se_levelup" size={2} x={0} y={15} />
    </Sky>
    <Row image="ui_label_plate" width={420} height={72} justify="center">
      <Outlined name="lab_energizeSucceed" sample="成功率：87.21%" size={32} color="gold" width={380} align="center" />
    </Row>
    <Row gap={24}>
      <Cost name="consumeWingGodTicket" sampleIcon="item_wingGodTicket" sample="15" />
      <Cost name="consumeGlod" sample="2000" />
    </Row>
    <Stack width={WIDTH} height={104}>
      <Row gap={24} x={0} y={0}>
        <BlueButton name="btnAllEnergize" text="UIWingEnergize_all" onClick="onBtnAllEnergizeClick" />
        <PrimaryButton name="btnEnergize" text="UIWingEnergize_one" onClick="onBtnEnergizeClick" />
      </Row>
    </Stack>
    <Column name="maskNoCanClick" fill blocks hidden />
    <RedButton
      name="btnContinuousGetAward"
      text="UIWingEnergize_stop"
      width={320}
      bottom={30}
      x={0}
      hidden
      onClick="onBtnContinuousGetAwardClick"
    />
  </Page>,
);
