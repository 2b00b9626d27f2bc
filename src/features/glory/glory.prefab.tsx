import {
  Attribute,
  Card,
  Claim,
  Column,
  Dialog,
  GreyButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  ProgressBar,
  prefab,
  Row,
  Stack,
} from '../../ui/kit';

const INSIDE = 634;

/** Who he is as a knight, on the cover of his handbook. */
const Cover = () => (
  <Stack image="glory_cover" width={INSIDE} height={232}>
    <Image name="quality" sampleImage="glory_rank_6" width={176} height={196} left={36} y={0} />
    <Column left={232} width={370} y={0} gap={12} align="stretch">
      <Outlined name="labRank" sample="荣耀骑士" size={40} color="gold" align="left" />
      <Outlined name="labLevel" sample="荣耀20级" size={28} color="cream" align="left" />
      <Row gap={8}>
        <Outlined text="UITaskPanel_text_jinjieJindu" size={24} color="light" width={150} align="left" />
        <Items name="stateUIItemsEx" row={step} direction="row" gap={8} samples={3} width={200} height={52} />
      </Row>
    </Column>
  </Stack>
);

const step = (
  <Stack view="UIGloryStateItem" size={52}>
    <Image image="ui_star_off" size={48} />
    <Image name="objSelectList" image="ui_star" size={52} hidden />
  </Stack>
);

const bonus = (
  <Row view="UIGloryItemAttributeItem" height={32}>
    <Label
      name="labProNameAndPro"
      sample={['攻击增加100', 'Attack +100']}
      size={24}
      color="good"
      bold
      width={220}
      align="left"
    />
  </Row>
);

const task = (
  <Card view="UIGloryItem" width={INSIDE} height={132}>
    <Column grow gap={8} align="stretch">
      <Row gap={8}>
        <Label
          name="labName"
          sample={['更换装备22次', 'Put on 22 pieces of equipment']}
          size={28}
          bold
          grow
          align="left"
        />
      </Row>
      <Row gap={12}>
        <ProgressBar name="slider" label="labSlider" sample="17/20" progress={0.85} width={200} />
        <Items name="UIItemsEx" row={bonus} samples={1} width={220} />
      </Row>
    </Column>
    <Claim />
  </Card>
);

const added = (
  <Row view="UIGloryDownAttributeItem" width={270} height={36} gap={8}>
    <Label name="labProName" sample={['攻击增加', 'Defence']} size={26} color="soft" grow align="left" />
    <Label name="labProValue" sample="1280" size={26} bold width={100} align="right" />
  </Row>
);

const Next = () => (
  <Row gap={16} height={104}>
    <Column grow gap={4} align="stretch">
      <Label text="UIGolry_next" size={24} color="title" bold align="left" />
      <Attribute name="upUIAttributeItem" />
      <Attribute name="addProUIAttributeItem" />
    </Column>
    <Stack width={240} height={92}>
      <PrimaryButton name="btnUp" text="UIGolry_up" onClick="onBtnUpClick" />
      <GreyButton name="btnUpGray" text="UIGolry_up" onClick="onBtnUpGrayClick" hidden />
    </Stack>
  </Row>
);

export default prefab(
  'prefabs/panels/UIGolry',
  <Dialog
    view="UIGolry"
    title="UITaskPanel_title"
    ribbon="blue"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    height={1120}
    padding={[64, 24, 24, 24]}
  >
    <Cover />
    <Stack width={INSIDE} height={556}>
      <Column name="objPanel" fill gap={16} align="stretch">
        <Items name="UIItemsEx" row={task} gap={12} scrolls samples={3} width={INSIDE} height={420} />
        <Next />
      </Column>
      <Column name="objMax" fill justify="center" gap={24} hidden>
        <Image image="icon_rank" size={180} />
        <Label text="UIHomeTrain_text_allSucc" size={30} color="title" bold width={600} align="center" />
      </Column>
    </Stack>
    <Inset grow width={INSIDE} padding={[12, 24]} gap={8} align="center">
      <Label text="leiJiJiacheng" size={28} color="title" bold />
      <Items name="proUIItemsEx" row={added} wrap gap={24} scrolls grow width={576} samples={4} />
    </Inset>
  </Dialog>,
);
