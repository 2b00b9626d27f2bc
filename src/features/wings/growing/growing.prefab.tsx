import { EMValueItemId } from '../../../items/enums';
import {
  Attribute,
  Badge,
  Box,
  Button,
  Column,
  Cost,
  Dialog,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  Page,
  PrimaryButton,
  ProgressBar,
  prefab,
  RedButton,
  Resource,
  Row,
  Stack,
  TileButton,
} from '../../../ui/kit';
import { Sky, StageRows, WIDTH, Wing, WingHeader } from '../pieces';

const DIALOG = 560;

const Steps = () => (
  <Stack width={WIDTH} height={168}>
    <Column name="objLevelUp" fill gap={16} justify="center">
      <Row gap={24}>
        <Button name="btnContinuous" direction="row" width={236} height={92} gap={8} onClick="onBtnContinuous">
          <Stack size={56}>
            <Image image="ui_checkbox" />
            <Image name="objCancel" image="ui_checkbox_on" hidden />
          </Stack>
          <Label text="UIWingLevelUp_always" size={28} bold color="title" width={160} align="left" />
        </Button>
        <Stack width={300} height={96}>
          <PrimaryButton name="btnLevelUp" text="UIWingLevelUp_feed" width={300} onClick="onBtnLevelUpClick" />
          <RedButton
            name="obj_continuousGetAward"
            text="UIWingLevelUp_stop"
            width={300}
            hidden
            onClick="onBtnStopContinuous"
          />
        </Stack>
      </Row>
      <Row gap={24}>
        <Cost name="cailiaoUICost" sampleIcon="item_wingTicket" sample="1" />
        <Cost name="btnLevelUpUICost" sample="1100" />
      </Row>
    </Column>
    <PrimaryButton name="btnJinjie" text="UIWingAdvance_go" width={320} hidden onClick="onBtnJinjieClick" />
    <Stack name="objMaxLevelPanel" image="ui_label_plate" width={360} height={80} hidden>
      <Outlined text="UIWingLevelUp_max" size={32} color="gold" width={320} align="center" />
    </Stack>
  </Stack>
);

/** What a stage gives: the wing's own attribute above those that all wings have. */
const StageGifts = () => (
  <>
    <Inset width={DIALOG} padding={[16, 24]} gap={8}>
      <Label text="UIWing_own" size={24} bold color="title" />
      <StageRows name="mainPros" width={DIALOG - 48} rows={1} />
    </Inset>
    <Inset width={DIALOG} padding={[16, 24]}>
      <StageRows name="defaulPros" width={DIALOG - 48} rows={4} />
    </Inset>
  </>
);

export default [
  prefab(
    'prefabs/panels/UIWingLevelUp',
    <Page
      view="UIWingLevelUp"
      title="UIWingLevelUp_title"
      ribbon="blue"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      close="btnClsoed"
      align="center"
      resources={
        <>
          <Resource name="yumaoTips" item={EMValueItemId.WingTicket} />
          <Resource name="jinYumaoTips" item={EMValueItemId.WingGoldenTicket} />
          <Resource item={EMValueItemId.Gold} />
        </>
      }
    >
      <Sky height={400} grow>
        <Wing name="figure" size={440} zoom={3.3} x={0} y={-8} />
        <Box name="wingCrit" size={2} x={0} y={-10} />
        <Box name="baojiTipParent" size={2} x={0} y={40}>
          <Outlined name="baojiTip" sample="+3" size={60} color="gold" x={0} y={0} hidden />
        </Box>
        <WingHeader x={0} top={16} />
        <TileButton
          name="btnStageAdd"
          icon="wing_stage"
          text="UIWingLevelUp_next"
          right={16}
          bottom={20}
          onClick="onBtnStageAddClick"
        />
        <Badge label="labLevel" sample="4阶3级" color="gold" fontSize={28} height={52} width={300} bottom={16} x={0} />
      </Sky>
      <Column width={WIDTH} height={96} gap={8}>
        <Label
          name="labLevel2"
          sample={['再升3级可进阶并提升属性', 'Levels to the next stage and better stats: 3']}
          size={26}
          bold
          color="soft"
          width={WIDTH}
          align="center"
        />
        <Stack name="expNode" width={520} height={40}>
          <ProgressBar
            name="slider"
            width={520}
            height={40}
            color="blue"
            label="labSlider"
            sample="4/10"
            progress={0.4}
          />
        </Stack>
      </Column>
      <Inset width={WIDTH} padding={[16, 24]}>
        <Items
          name="defaulPros"
          row={
            <Attribute
              width={311}
              height={40}
              padding={[0, 16]}
              sampleName={['暴击伤害:', 'Life Drain:']}
              sampleValue="+1280"
            />
          }
          direction="row"
          wrap
          samples={5}
          gap={16}
          width={WIDTH - 48}
          height={152}
        />
      </Inset>
      <Steps />
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIWingAdvance',
    <Dialog view="UIWingAdvance" title="UIWingAdvance_title" ribbon="blue" width={624} close="btnClsoed">
      <Sky width={DIALOG} height={250} below={250}>
        <Wing name="figure" size={240} zoom={1.65} x={0} y={-12} />
        <Box name="wingAdvanceEffect" size={2} x={0} y={10} />
      </Sky>
      <Row gap={24} image="ui_label_plate" height={72} padding={[0, 48]}>
        <Outlined name="labStage" sample="4阶" size={34} width={150} align="right" />
        <Image image="ui_arrow_right" size={36} />
        <Outlined name="labNextStage" sample="5阶" size={34} color="gold" width={150} align="left" />
      </Row>
      <StageGifts />
      <Row gap={24}>
        <Cost name="cailiaoUICost" sampleIcon="item_wingGoldenTicket" sample="11" />
        <Cost name="btnLevelUpUICost" sample="10000" />
      </Row>
      <PrimaryButton name="btnWingJinJie" text="UIWingAdvance_go" width={300} onClick="onBtnLevelUpClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIWingStageAddInfo',
    <Dialog view="UIWingStageAddInfo" title="UIWingStageAddInfo_title" ribbon="blue" width={624} close="btnClsoed">
      <Label name="labLevel" sample="4阶3级" size={32} bold color="title" width={DIALOG} align="center" />
      <Label
        name="labLevel2"
        sample={['再升3级可进阶并提升属性', 'Levels to the next stage and better stats: 3']}
        size={26}
        color="soft"
        width={DIALOG}
        align="center"
      />
      <StageGifts />
    </Dialog>,
  ),
];
