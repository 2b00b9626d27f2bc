import {
  Attribute,
  Badge,
  BlueButton,
  Button,
  Column,
  Dialog,
  GreyButton,
  Image,
  Inset,
  Items,
  Label,
  PrimaryButton,
  prefab,
  RedButton,
  RedDot,
  Row,
  Stack,
} from '../../ui/kit';
import { Figure } from '../profile/figure';
import { PieceCard } from './pieces';

const INSIDE = 626;

/** A question with a tick. */
const question = (view: string) =>
  prefab(
    `prefabs/panels/${view}`,
    <Dialog view={view} title={`${view}_title`} close="btnClose" gap={24} live>
      <Label name="labDesc" sample="这件装备看起来很珍贵，确定要出售吗？" size={30} wrap align="center" width={560} />
      <Button name="btnSelect" direction="row" live height={80} gap={12} padding={[0, 16]} onClick="onBtnSelectClick">
        <Image image="ui_checkbox">
          <Image name="btnSelectYes" image="ui_checkbox_on" />
        </Image>
        <Label name="labSelectBtn" />
      </Button>
      <Row gap={32}>
        <GreyButton text="cancel" onClick="onBtnClosedClick" />
        <RedButton name="btnConfirm" text="determine" onClick="onBtnConfirmClick" />
      </Row>
    </Dialog>,
  );

/** A digit of the time that is left; each has its place, so that the others stand still. */
const Digit = ({ name }: { name: string }) => (
  <Label name={name} sample="8" width={16} align="center" color="good" bold />
);
const Colon = () => <Label literal=":" color="good" bold />;

/** The enchantment of the slot that a piece is worn in. */
const Enchantment = () => (
  <Inset name="objFuMoProItemParent" direction="row" align="center" gap={16} width={INSIDE} height={112}>
    <Column width={112} live>
      <Label text="UIEquipTips_enchantLevel" size={28} color="title" bold />
      <Badge name="objFuMoLevelParent" label="labFuMoLevel" sample="12" color="purple" />
    </Column>
    <Attribute name="fumoUIAttributeItem" sampleName="抗暴击:" grow />
    <Stack width={170} height={44}>
      <Row name="labFumoCdParent" live>
        <Image image="ui_clock" size={32} />
        <Digit name="labFumoCd_Hour0" />
        <Digit name="labFumoCd_Hour1" />
        <Digit name="labFumoCd_Hour2" />
        <Colon />
        <Digit name="labFumoCd_Fen1" />
        <Digit name="labFumoCd_Fen2" />
        <Colon />
        <Digit name="labFumoCd_Miao1" />
        <Digit name="labFumoCd_Miao2" />
      </Row>
      <Label name="objNoFumPoCd" text="UIEquipTips_notActive" color="soft" />
    </Stack>
  </Inset>
);

const appearanceRow = (
  <Stack view="UIEquipAppearanceItem" width={112} height={112}>
    <Button name="btn" fill>
      <Stack name="objItem" fill>
        <Image name="itemQuality" sampleImage="icon_quality_05" fill />
        <Image name="itemIcon" sampleImage="icon_gift" size={84} />
        <Image name="objNoHaveLock" image="ui_lock" size={40} right={6} bottom={6} />
        <Stack name="objItemAppearanceIcon" image="ui_round" size={60} scale={0.7} right={-4} bottom={-4}>
          <Image image="ui_check" />
        </Stack>
      </Stack>
      <Stack name="objNoHaveItem" image="ui_slot" fill>
        <Label text="wu" size={28} color="soft" bold />
      </Stack>
      <Image name="objSelect" image="ui_slot_on" fill={-6} />
      <RedDot name="objRed" />
    </Button>
  </Stack>
);

export default [
  question('UIShowEquipConfirm'),
  question('UIShowEquipConfirm2'),

  prefab(
    'prefabs/panels/UIEquipTips',
    <Dialog view="UIEquipTips" close="btnClosed" live padding={[32, 32, 32, 32]}>
      <PieceCard name="piece" width={INSIDE} />
      <Enchantment />
      <Row name="btns" gap={24} height={130} live>
        <Stack width={240} height={92}>
          <PrimaryButton name="btnFuMo" text="UIEquipTips_enchant" onClick="onBtnFuMoClick" />
          <GreyButton name="btnFuMoGray" text="UIEquipTips_enchant" onClick="onBtnFuMoGrayClick" x={0} y={0} />
        </Stack>
        <BlueButton name="btnAppearance" text="UIEquipTips_appearance" onClick="onBtnAppearanceClick">
          <RedDot name="objItemAppearancePanelRed" />
        </BlueButton>
      </Row>
      <Stack name="objAppearancePanel" width={INSIDE} height={32}>
        <Label name="objAppearanceYes" text="UIEquipTips_hasAppearance" size={24} color="good" />
        <Label name="objAppearanceNo" text="UIEquipTips_noAppearance" size={24} color="soft" />
      </Stack>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIEquipAppearance',
    <Dialog view="UIEquipAppearance" title="UIEquipAppearance_title" close="btnClosed">
      <Label text="UIEquipAppearance_desc" color="soft" align="center" wrap width={580} />
      <Stack width={INSIDE} height={300}>
        <Image image="ui_glow" size={300} opacity={200} />
        <Image image="ui_shadow" width={230} height={64} bottom={10} />
        <Figure name="playerIcon" view="UIEquipAppearancePlayerIcon" size={2} scale={1.9} bottom={42} />
      </Stack>
      <Items
        name="UIItemsEx"
        row={appearanceRow}
        direction="row"
        wrap
        scrolls
        gap={8}
        padding={8}
        width={INSIDE}
        height={390}
        samples={12}
      />
      <Stack width={INSIDE} height={92}>
        <PrimaryButton name="btnAppearance" text="UIEquipAppearance_btnHuanHua" onClick="onBtnAppearanceClick" />
        <Badge name="btnAppearanceSucc" text="UIEquipAppearance_inUse" color="green" fontSize={30} height={56} />
        <Label name="labTips" sample="获得该装备后解锁" size={28} color="soft" />
      </Stack>
    </Dialog>,
  ),
];
