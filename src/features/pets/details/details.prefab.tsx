import {
  Attributes,
  Box,
  Button,
  Card,
  Column,
  Dialog,
  Heading,
  IconButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  ProgressBar,
  prefab,
  Row,
  Stack,
  Tab,
  Tabs,
} from '../../../ui/kit';
import { Aptitudes, attribute, Portrait, Skills } from './parts';

/** A sign with a word below it, as one of several looks. */
const Look = ({ name, image, text, hidden }: { name: string; image: string; text: string; hidden?: boolean }) => (
  <Column name={name} fill gap={0} justify="center" hidden={hidden}>
    <Image image={image} size={48} />
    <Label text={text} size={22} bold wrap width={150} align="center" />
  </Column>
);

const rowLook = (isFront: boolean, name: string, hidden?: boolean) => (
  <Look
    name={name}
    image={isFront ? 'cw_icon_zz_fy' : 'cw_icon_zz_gj'}
    text={isFront ? 'UIPetInfoPanel_front' : 'UIPetInfoPanel_back'}
    hidden={hidden}
  />
);

const info = (
  <Dialog view="UIPetInfoPanel" title="UIPetInfoPanel_title" align="stretch" gap={12} live>
    <Row gap={24} align="start">
      <Portrait />
      <Column grow align="stretch" gap={12} padding={[16, 0, 0, 0]}>
        <Label name="labPetLevel" sample="Lv.max" size={36} bold color="title" align="left" />
        <ProgressBar name="slider" label="labProess" sample="340/1290" progress={0.4} />
        <Row gap={12} padding={[16, 0, 0, 0]}>
          <Button name="btnLock" onClick="onBtnLockClick" image="ui_card" grow height={112}>
            <Stack name="lockContent" fill add={{ ContentSwitch: {} }}>
              <Look name="on" image="pet_unlocked" text="UIPetInfoPanel_unlocked" />
              <Look name="off" image="ui_lock" text="UIPetInfoPanel_locked" hidden />
            </Stack>
          </Button>
          <Stack name="posBaseContent" grow height={112} add={{ ContentSwitch: {} }}>
            <Box name="pos1" fill>
              <Button name="btnPos" onClick="onBtnPosClick" image="ui_card" fill>
                <Stack name="posContent" fill add={{ ContentSwitch: {} }}>
                  {rowLook(true, 'on')}
                  {rowLook(false, 'off', true)}
                </Stack>
                <Image image="ui_refresh" size={28} right={4} top={4} />
              </Button>
            </Box>
            <Stack name="pos2" fill hidden>
              <Stack name="pos2Content" fill add={{ ContentSwitch: {} }}>
                {rowLook(true, 'front')}
                {rowLook(false, 'rear', true)}
              </Stack>
            </Stack>
          </Stack>
        </Row>
      </Column>
    </Row>
    <Inset padding={[12, 16]} gap={4}>
      <Heading text="UIPetInfoPanel_attributes" />
      <Items name="attList" row={attribute} wrap width={590} gap={16} samples={4} self="center" />
      <Label name="objInherited" text="UIPetInfoPanel_inherited" size={22} color="soft" width={590} align="center" />
      <IconButton name="btnInfo" image="ui_info" onClick="onBtnInfoClick" right={-10} top={-14} size={48} />
    </Inset>
    <Button
      name="btnAptitudes"
      onClick="onClilkQualification"
      direction="column"
      image="ui_inset"
      padding={[12, 16]}
      gap={8}
    >
      <Heading text="UIPetInfoPanel_aptitudes" />
      <Aptitudes name="zizhilist" />
      <Label text="UIPetInfoPanel_resists" size={22} color="soft" width={590} align="center" />
      <Image image="ui_chevron_right" size={32} right={8} y={-16} />
    </Button>
    <Inset name="objSkills" padding={[12, 16, 16, 16]} gap={8} align="center">
      <Heading text="UIPetInfoPanel_skills" />
      <Skills name="list" />
      <Heading text="UIPetInfoPanel_helpSkills" />
      <Skills name="helpList" />
    </Inset>
  </Dialog>
);

const attributes = (
  <Dialog
    view="UIPetAttribute"
    title="UIPetInfoPanel_attributes"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    width={600}
    height={1000}
    align="stretch"
  >
    <Image name="objUp" image="ui_chevron_up" size={32} self="center" hidden />
    <Attributes name="proList" width={536} grow samples={16} arrows={false} described />
    <Image name="objDown" image="ui_chevron_down" size={32} self="center" hidden />
  </Dialog>
);

const step = (
  <Card view="UIPetQualificationsStepItem" width={600} height={84}>
    <Stack size={48}>
      <Image name="objNow" image="ui_arrow_right" size={40} />
      <Image name="objDone" image="ui_check" size={40} hidden />
    </Stack>
    <Label name="labLevel" sample="10级起" size={26} grow align="left" />
    <Outlined name="labValue" sample="+12.5" size={30} />
  </Card>
);

const TAB_TEXTS = ['ts_sd', 'ts_sm', 'ts_gj', 'ts_fy', 'ts_no'] as const;

const qualifications = (
  <Dialog
    view="UIPetQualifications"
    title="UIPetInfoPanel_aptitudes"
    width={734}
    padding={[64, 16, 32, 16]}
    align="stretch"
  >
    <Tabs>
      {TAB_TEXTS.map((text, index) => (
        <Tab
          name="tabs"
          text={text === 'ts_no' ? 'UIPetQualifications_all' : `UIPetAttributeItem_${text}`}
          chosen={index === 0}
        />
      ))}
    </Tabs>
    <Label name="title" sample="速度资质成长" size={30} bold color="title" align="center" />
    <Items name="showConternt" row={step} gap={12} width={600} height={552} scrolls arrows samples={5} self="center" />
  </Dialog>
);

export default [
  prefab('prefabs/panels/UIPetInfoPanel', info),
  prefab('prefabs/panels/UIPetAttribute', attributes),
  prefab('prefabs/panels/UIPetQualifications', qualifications),
];
