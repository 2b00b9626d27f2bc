import {
  Badge,
  Button,
  CloseButton,
  Column,
  GreyButton,
  Image,
  Label,
  type MarkProps,
  PrimaryButton,
  prefab,
  RedButton,
  Row,
  Screen,
  Stack,
} from '../../ui/kit';
import { PieceCard } from './pieces';

const INSIDE = 626;

const Mark = (props: MarkProps) => <Badge height={40} width={112} padding={[0, 8]} top={-22} {...props} />;

/** What the button beside it would bring instead. It has no word: nobody is to take it for that button. */
const Other = ({ name, image }: { name: string; image: string }) => (
  <Row name={name} gap={4} x={0} y={4}>
    <Image image="ui_choose" size={32} />
    <Image image={image} size={44} />
  </Row>
);

export default prefab(
  'prefabs/panels/UIShowEquip',
  <Screen view="UIShowEquip" align="center" justify="center" blocks>
    <Button name="btnLeave" onClick="onBtnExitClick" fill />
    <Column name="obAnchor" image="ui_dialog" blocks gap={16} padding={[32, 32, 32, 32]} live>
      <PieceCard name="oldItem" width={INSIDE} arrows>
        <Mark color="grey" text="UIShowEquip_title" />
      </PieceCard>
      <PieceCard name="downItem" width={INSIDE} arrows>
        <Mark name="obDownTitle" color="green" text="UIShowEquip_new" />
        <Mark name="obTakenOff" color="red" text="UIShowEquip_takenOff" hidden />
      </PieceCard>
      <Label name="labNewStats" sample="抗吸血：降低对手的吸血。" size={24} width={INSIDE} wrap align="left" hidden />
      <Label name="labBrings" sample="出售可获得金币和经验" size={22} color="soft" width={INSIDE} align="center" />
      <Row width={INSIDE} height={96} justify="between">
        <Stack width={300} height={96}>
          <Row name="oherBtns" fill gap={4} live>
            <Stack width={188} height={92}>
              <RedButton name="btnSell" text="chuShou" width={188} onClick="onBtnSellClickEd" />
              <RedButton name="btnFenJie" text="fenjie" width={188} onClick="onBtnFenJieClickEd" x={0} y={0} />
            </Stack>
            <Button name="btnChanged" image="ui_btn_grey" width={108} height={92} onClick="onBtnChangedClick">
              <Other name="objSellToFen" image="item_enchantDust" />
              <Other name="objFenToSell" image="icon_gold" />
            </Button>
          </Row>
          <GreyButton name="btnExit2" text="UIShowEquip_later" fill={[2, 30]} onClick="onBtnExitClick" />
        </Stack>
        <PrimaryButton name="btnWear" label="labWear" text="equipment" width={300} onClick="onBtnWearClick" />
      </Row>
      <CloseButton
        name="btnExit1"
        onClick="onBtnExitClick"
        top={-20}
        right={-10}
        add={{ Alignment: { top: -20, right: -10 } }}
      />
    </Column>
  </Screen>,
);
