import {
  Attribute,
  BlueButton,
  Button,
  Column,
  Dialog,
  GreyButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RedDot,
  Row,
  Stack,
} from '../../../ui/kit';
import { Sky, Wing, WingHeader } from '../pieces';

const WIDTH = 560;
const CELL = 104;

const crystal = (
  <Stack view="UIWingTipsCrystalItem" size={CELL}>
    <Button name="btn_describe" fill onClick="showDescribe">
      <Image name="img_quality" sampleImage="icon_quality_06" fill />
      <Image name="img_icon" sampleImage="crystal_phoenix" size={76} />
      <Outlined name="lab_level" sample="Lv.12" size={22} bottom={4} right={8} width={88} align="right" />
    </Button>
  </Stack>
);

export default prefab(
  'prefabs/panels/UIWingTips',
  <Dialog view="UIWingTips" title="UIWing_title" ribbon="blue" width={624} live>
    <Sky width={WIDTH} height={300} below={140}>
      <Wing name="figure" size={280} zoom={1.95} x={0} y={-16} />
    </Sky>
    <WingHeader width={270}>
      <Outlined name="labLevel" sample="Lv.27" size={28} color="gold" width={90} align="right" />
    </WingHeader>
    <Inset name="geBgDesc" width={WIDTH} padding={[16, 24]}>
      <Items
        name="proUIItemsEx"
        row={<Attribute width={WIDTH - 48} height={36} sampleName={['暴击伤害:', 'Life Drain:']} sampleValue="14.5%" />}
        samples={5}
        width={WIDTH - 48}
        gap={0}
      />
    </Inset>
    <Column name="obj_me" gap={16}>
      <PrimaryButton name="btnLevelUp" text="UIWingTips_levelUp" width={300} onClick="onBtnLevelUpClick">
        <RedDot name="btnLevelUpRed" />
      </PrimaryButton>
      <Row gap={16}>
        <BlueButton name="btnChanged" text="UIWingTips_change" width={176} fontSize={30} onClick="onBtnChangedClick" />
        <BlueButton
          name="btnEnergize"
          text="UIWingTips_energize"
          width={176}
          fontSize={30}
          onClick="onBtnEnergizeClick"
        />
        <Stack width={176} height={92}>
          <BlueButton name="btnInlay" text="UIWingTips_inlay" width={176} fontSize={30} onClick="onBtnInlayClick">
            <RedDot name="btnInlayRed" />
          </BlueButton>
          <GreyButton
            name="btnInlayGray"
            text="UIWingTips_inlay"
            width={176}
            fontSize={30}
            hidden
            onClick="onBtnInlayGrayClick"
          />
        </Stack>
      </Row>
    </Column>
    <Column name="box_lookOther" gap={16} hidden live>
      <Column name="obj_havecCrystal" gap={12}>
        <Label text="UIWingTips_crystals" size={26} bold color="title" />
        <Items name="boxLookOther" row={crystal} direction="row" gap={16} samples={2} height={CELL} />
      </Column>
      <BlueButton name="box_details" text="UIWingTips_details" onClick="onBtnDetailsClick" />
    </Column>
  </Dialog>,
);
