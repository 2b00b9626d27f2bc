/*
 * Lays out the two panels of the casket and the row that both lists of the second one share. The
 * strings in view, name, onClick and onHelp tie the layout to the panel classes: sp_box or
 * onBtnCrystalDraw must be spelled here as in UIWingCrystalShopNew. Labels with a sample get their
 * real text from those classes. The panel plays stand, kai1 to kai4 and close on sp_box, and come2
 * and stand on sp_openBoxEffent, which stays hidden until the casket opens.
 */
import type { Text } from '../../../../app/data';
import { EMValueItemId } from '../../../../items/enums';
import {
  Button,
  Column,
  Cost,
  Dialog,
  Heading,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  ProgressBar,
  prefab,
  Resource,
  Row,
  Skeleton,
  Stack,
} from '../../../../ui/kit';

/**
 * Shared by the scene and the row of buttons, and 60 less than the dialog's 700. The hollow in
 * drawings.ts is drawn to the same 640 by 600, so a change here needs one there.
 */
const WIDTH = 640;

/** The casket in its hollow, and the crystal that everybody hopes for. */
const Scene = () => (
  <Stack width={WIDTH} height={600}>
    <Mask shape="rounded" radius={28} fill>
      <Image image="crystal_hollow" x={0} y={0} />
    </Mask>
    <Skeleton name="sp_box" skeleton="spine/crystal_casket" size={2} x={0} y={-170} />
    <Skeleton name="sp_openBoxEffent" skeleton="effect/crystal_dazzle" size={2} x={0} y={-20} hidden />
    <Column top={16} gap={4} x={0}>
      <Outlined
        name="lab_residueGetBigCrystal"
        sample={['再抽12次，必出橙色品质大型水晶', 'Guaranteed large mythic crystal within 12 draws']}
        size={26}
        width={600}
        align="center"
      />
      <Row gap={12} height={52}>
        <ProgressBar name="barGuarantee" color="gold" progress={0.7} width={480} height={32} />
        <Image image="crystal_phoenix" size={52} />
      </Row>
    </Column>
  </Stack>
);

/**
 * Both draw buttons spread this, which keeps them alike. Two of 300 with a gap of 24 take 624 of
 * the 640 in their row. The const assertion keeps 'row' and 'center' as literal types instead of
 * plain strings.
 */
const draw = {
  direction: 'row',
  justify: 'center',
  gap: 12,
  width: 300,
  height: 96,
  padding: [0, 16, 8, 16],
} as const;

/**
 * The rows are built while this array is evaluated. chance can stand below because function
 * declarations are hoisted; draw and Scene are constants and have to come first.
 */
export default [
  prefab(
    'prefabs/panels/UIWingCrystalShopNew',
    <Dialog
      view="UIWingCrystalShopNew"
      title="UIWingCrystalShopNew_title"
      ribbon="purple"
      width={700}
      help="btnHelp"
      onHelp="onBtnHelpClick"
    >
      <Row gap={24} height={60}>
        <Resource name="money1" item={EMValueItemId.CrystalCoin} width={200} />
        <Resource name="money2" item={EMValueItemId.Diamond} width={200} />
      </Row>
      <Scene />
      <Row width={WIDTH} height={144} align="start" justify="center" gap={24}>
        <Column name="objDiamond" gap={8}>
          <Button name="btn_diamond" image="ui_btn_blue" {...draw} onClick="onBtnDiamondDraw">
            <Outlined text="UIWingCrystalShopNew_one" size={32} outline="outlineBlue" />
            <Cost name="cost_diamond" sampleIcon="icon_diamond" sample="80" />
          </Button>
          <Label
            name="lab_residueDrawNum"
            sample={['今日剩余：10次', 'Today: 10 left']}
            size={24}
            color="soft"
            width={280}
            align="center"
          />
        </Column>
        <Column name="objCrystal" gap={8}>
          <Button name="btn_crystal" image="ui_btn_gold" {...draw} onClick="onBtnCrystalDraw">
            <Outlined name="lab_drawNum" sample={['抽十次', 'Draw 10']} size={32} outline="outlineGold" />
            <Cost name="cost_crystal" sampleIcon="item_crystalCoin" sample="10" />
          </Button>
        </Column>
      </Row>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIWingGetCrystalRan',
    <Dialog view="UIWingGetCrystalRan" title="UIWingGetCrystalRan_title" ribbon="purple" width={640} gap={24}>
      <Heading text="UIWingGetCrystalRan_types" />
      <Items
        name="types"
        row={chance(180, ['中型水晶', 'Medium Crystal'])}
        direction="row"
        gap={12}
        samples={3}
        width={576}
        height={150}
      />
      <Heading text="UIWingGetCrystalRan_qualities" />
      <Items
        name="qualities"
        row={chance(132, ['[精良的]', '[Excellent]'])}
        direction="row"
        gap={12}
        samples={4}
        width={576}
        height={150}
      />
      <Label
        name="labCertain"
        sample={['每抽60次，必出一颗橙色品质大型水晶。', 'At least one in every 60 draws is a large mythic crystal.']}
        size={26}
        color="title"
        width={560}
        wrap
        align="center"
      />
    </Dialog>,
  ),
];

/** What can come, and how often. */
function chance(width: number, sample: Text) {
  // The width is chosen so that a list fits into its 576: three sizes of 180 with two gaps of 12
  // make 564, and so do four qualities of 132 with three gaps. A further entry in either list
  // needs narrower rows.
  return (
    <Column view="UIWingGetCrystalRanItem" width={width} height={150} gap={4}>
      <Image name="icon" sampleImage="crystal_size_3" size={72} />
      <Label name="labName" sample={sample} size={24} width={width} align="center" />
      <Label name="labChance" sample="12.5%" size={26} bold width={width} align="center" />
    </Column>
  );
}
