import {
  type BoxProps,
  Button,
  Column,
  Dialog,
  type DialogProps,
  GreyButton,
  Image,
  Inset,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RichText,
  Row,
  Screen,
  ScrollView,
  Skeleton,
  Stepper,
} from '../kit';
import { Paragraphs } from './Paragraphs';

const QUESTION = '确定要花费 300 钻石刷新商店吗？刷新后，未购买的商品会消失。';

/** The words of every question. */
const ASKED = { size: 32, color: '#8a2c00', width: 540, align: 'center' } as const;

/** A question and its buttons, as high as what is asked. */
const Question = (props: DialogProps) => <Dialog width={620} live gap={24} {...props} />;

/** What is asked. A very long text is scrolled, so that the buttons below stay on the screen. */
const Words = ({ children }: BoxProps) => (
  <ScrollView width={556} height={720} fits live>
    {children}
  </ScrollView>
);

const Answers = () => (
  <Row gap={24} live>
    <GreyButton name="btnCancel" text="cancel" label="labBtnCancel" onClick="onBtnCancelClick" />
    <PrimaryButton name="btnConfirm" text="determine" label="labBtnConfirm" onClick="onBtnConfirmClick" />
  </Row>
);

/** A tick that the player can set: its mark is `toggleSelect`. */
const Tick = ({ name, onClick }: { name?: string; onClick: string }) => (
  <Button name={name} direction="row" gap={8} height={64} onClick={onClick}>
    <Image image="ui_checkbox">
      <Image name="toggleSelect" image="ui_checkbox_on" />
    </Image>
    <Label name="labToggleDesc" text="noReminder" color="soft" />
  </Button>
);

const panels = [
  <Question view="UIConfirm" title="tishi" close="btnClose">
    <Words>
      <Label name="labBtnContent" sample={QUESTION} {...ASKED} wrap />
      <RichText name="richTextContent" {...ASKED} hidden />
    </Words>
    <Answers />
  </Question>,

  <Question view="UIConfirmNew" titleName="labTitle" sampleTitle="任命副团长" close="btnClose">
    <Words>
      <Label name="labBtnContent" sample={QUESTION} {...ASKED} wrap />
    </Words>
    <Answers />
  </Question>,

  <Question view="UIConfirmWithTitle" titleName="textTitle" sampleTitle="提示" ribbonName="titleNode" close="btnClose">
    <Words>
      <RichText name="richTextDesc" sample={QUESTION} {...ASKED} />
    </Words>
    <Row name="toggle">
      <Tick name="selectBtn" onClick="selectClick" />
    </Row>
    <Row gap={24} live>
      <GreyButton name="btnCancel" text="cancel" onClick="cancelClick" />
      <PrimaryButton name="btnSure" text="determine" onClick="confirmClick" />
    </Row>
  </Question>,

  <Question view="UITipsConfirm" title="UITipsConfirm_title">
    <Label name="labQuestion" sample="是否消耗" {...ASKED} wrap />
    <Inset direction="row" align="center" justify="center" gap={12} width={360} padding={12}>
      <Image name="spIcon" size={80} sampleImage="icon_diamond" />
      <Label name="labAmount" sample="x300" size={36} bold width={180} />
    </Inset>
    <RichText name="richTextDesc" sample="抽取一次随机品质类型水晶" size={28} width={540} align="center" />
    <Tick onClick="onBtnSelectClick" />
    <Row gap={24}>
      <GreyButton text="cancel" onClick="onBtnClosedClick" />
      <PrimaryButton name="btnConfirm" text="determine" onClick="onBtnConfirmClick" />
    </Row>
  </Question>,

  <Question view="SelectNumberPanel" title="SelectNumberPanel_title">
    <Label name="labDesc" sample="赠送多少个幸运草？" {...ASKED} wrap />
    <Stepper name="editBox" />
    <PrimaryButton name="btnConfirm" text="determine" onClick="onBtnConfirmClick" />
  </Question>,

  <Question view="UIHelp" titleName="labTitle" title="UIHelp_title">
    <ScrollView width={556} height={800} fits live gap={24}>
      <Label name="labDesc" sample={QUESTION} size={28} width={540} wrap align="left" />
      <Column name="pictures" live gap={16}>
        <Image name="picture" image="" hidden />
      </Column>
    </ScrollView>
  </Question>,

  <Dialog view="UIHelpSpecial" titleName="labTitle" title="UIHelp_title" live>
    <Paragraphs />
  </Dialog>,

  <Screen name="UIWait" view="UIWait" align="center" justify="center" blocks>
    <Column name="box" image="ui_tips" width={320} height={280} padding={24} gap={12}>
      <Skeleton skeleton="spine/loading" bundle="resources-startSpine" animation="stand" width={120} height={160} />
      <Row live height={44} padding={[0, 0, 0, 32]}>
        <Outlined name="lab_pleaseWait" size={30} />
        <Outlined name="labPoint" width={32} size={30} align="left" />
      </Row>
    </Column>
  </Screen>,
];

export default panels.map((panel) => prefab(`prefabs/panels/${panel.view}`, panel));
