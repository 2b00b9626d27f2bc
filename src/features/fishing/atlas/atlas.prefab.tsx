import {
  Attribute,
  Attributes,
  BlueButton,
  Button,
  Column,
  Dialog,
  Image,
  Inset,
  Items,
  Label,
  List,
  Mask,
  Outlined,
  Page,
  ProgressBar,
  prefab,
  Row,
  Stack,
  Tag,
} from '../../../ui/kit';

const PAGE = 686;

const water = (
  <Button view="UIFishAtlasItem" width={PAGE} height={340} image="ui_card" onClick="onLookAtlasClick">
    <Mask shape="rounded" radius={20} width={PAGE - 24} height={316}>
      <Image name="atlasIcon" sampleImage="fish_bg_1" width={PAGE - 24} height={1214} x={0} y={-170} />
    </Mask>
    <Row image="ui_label_plate" height={60} padding={[0, 24]} left={28} top={28}>
      <Outlined name="labName" sample="村口池塘" size={34} width={260} align="left" />
    </Row>
    <Column image="ui_label_plate" width={PAGE - 56} height={72} padding={[8, 24]} gap={4} x={0} bottom={24}>
      <Outlined name="atlasLockDesc" sample="已收集 12/23" size={24} width={300} align="center" />
      <ProgressBar name="known" width={560} progress={0.5} />
    </Column>
    <Tag name="newFishNode" text="UIFishAtlas_new" left={4} top={-6} hidden />
  </Button>
);

const fish = (
  <Button view="UIAtlasFishItem" width={112} direction="column" gap={4} onClick="onFishClick" live>
    <Stack size={104}>
      <Image name="quality" sampleImage="icon_quality_03" fill />
      <Image name="icon" sampleImage="fish_80100001" size={84} />
      <Tag name="newNode" text="UIFishAtlas_new" left={-8} top={-8} hidden />
    </Stack>
    <Label name="labName" sample="月光水母" size={22} width={118} align="center" wrap />
  </Button>
);

const set = (
  <Column view="UIFishAtlasCollectRewardsItem" image="ui_card" width={626} padding={16} gap={12} live>
    <Row width={594} height={44} gap={16}>
      <Label name="fetterName" sample="村口池塘·常客" size={28} color="title" bold width={400} align="left" />
      <Stack grow height={44}>
        <Label name="objComplete" text="UIFishAtlas_complete" size={24} color="good" bold right={0} />
      </Stack>
    </Row>
    <Items name="list" row={fish} direction="row" wrap align="start" gap={8} width={594} samples={5} />
    <Items name="proItemsEx" row={<Attribute width={560} height={40} />} gap={4} samples={1} />
  </Column>
);

const Summary = ({ view }: { view: string }) => (
  <Dialog view={view} title="UIFishAttributeTip_title" width={620}>
    <Row gap={16}>
      <Image image="fish_tile_box" size={60} />
      <Label text="UIFishAquarium_title" size={30} color="title" bold />
      <Label name="aquariumLv" sample="Lv.12" size={30} bold width={90} align="left" />
    </Row>
    <Attributes name="aquariumList" width={556} height={230} empty="UIFishAquarium_noAttr" />
    <Row gap={16}>
      <Image image="fish_tile_atlas" size={60} />
      <Label text="UIFishAttributeTip_atlas" size={30} color="title" bold />
    </Row>
    <Attributes name="atlasList" width={556} height={230} empty="UIFishAquarium_noAttr" />
  </Dialog>
);

export default [
  prefab(
    'prefabs/panels/UIFishAtlas',
    <Page
      view="UIFishAtlas"
      title="UIFishAtlas_title"
      footer={<BlueButton name="total" text="UIFishAtlas_attr" onClick="onBtnTotalClick" />}
    >
      <List name="list" row={water} grow samples={5} />
    </Page>,
  ),
  prefab(
    'prefabs/panels/UIFishAtlasCollectRewards',
    <Dialog view="UIFishAtlasCollectRewards" title="UIFishAtlas_collect" live>
      <Items name="list" row={set} gap={16} scrolls fits width={626} height={880} samples={2} />
    </Dialog>,
  ),
  prefab(
    'prefabs/panels/UIFishAtlasAttribute',
    <Dialog
      view="UIFishAtlasAttribute"
      title="UIFishAtlasAttribute_title"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      width={620}
      live
    >
      <Inset width={556} padding={16} live>
        <Items
          name="proList"
          row={<Attribute view="UIExplainedAttribute" width={516} height={44} />}
          gap={4}
          scrolls
          arrows
          fits
          width={516}
          height={388}
          samples={4}
          empty={<Label text="UIFishAquarium_noAttr" color="soft" align="center" />}
        />
      </Inset>
    </Dialog>,
  ),
  prefab('prefabs/panels/UIFishAttributeTip', <Summary view="UIFishAttributeTip" />),
  prefab('prefabs/panels/UIFishAttributeTipOtherPlayer', <Summary view="UIFishAttributeTipOtherPlayer" />),
];
