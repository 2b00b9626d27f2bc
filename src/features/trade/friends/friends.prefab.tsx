import {
  BlueButton,
  Button,
  Column,
  Dialog,
  type ElementProps,
  GreenButton,
  GreyButton,
  Image,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  Row,
  Stack,
} from '../../../ui/kit';
import { ClickableAvatar } from '../../profile/pieces';
import { FriendFace } from './pieces';

const INSIDE = 634;

// ---- What friends bring

const Name = ({ width, size = 24 }: { width: number; size?: 24 | 28 }) => (
  <Label
    name="labProName"
    sample={['初始贸易币', 'Coins to begin with']}
    size={size}
    bold
    outline="white"
    width={width}
    align="center"
  />
);
const Value = ({ width, size, ...props }: { width: number; size: 24 | 40 | 60; align?: 'left' | 'center' }) => (
  <Label name="labProValue" sample="+450" size={size} bold outline="white" width={width} {...props} />
);
const Picture = ({ size }: { size: number }) => <Image name="icon" sampleImage="item_tradeCoin" size={size} />;

const brought = (
  <Stack view="UITradeHelpsProItem" image="trade_crate" width={309} height={116}>
    <Stack name="objHave" fill>
      <Column name="anim" fill={[8, 12]} justify="center">
        <Name width={280} />
        <Row gap={8}>
          <Picture size={56} />
          <Value width={130} size={40} align="left" />
        </Row>
      </Column>
    </Stack>
    <Stack name="objNoHave" fill hidden>
      <Label text="UITradeHelp_free" size={24} color="soft" width={270} align="center" />
    </Stack>
  </Stack>
);

/** On the front of a card. */
const Front = (props: ElementProps) => (
  <Stack view="UITradeHelpsProItem" image="trade_card" {...CARD} {...props}>
    <Stack name="objHave" fill>
      <Column name="anim" fill={[24, 16]} justify="between">
        <Name width={214} size={28} />
        <Picture size={112} />
        <Value width={200} size={60} align="center" />
      </Column>
    </Stack>
    <Stack name="objNoHave" fill hidden />
  </Stack>
);
const CARD = { width: 250, height: 300 };

/** Under a face. */
const Small = () => (
  <Stack name="pro" view="UITradeHelpsProItem" fill>
    <Stack name="objHave" fill>
      <Row name="anim" fill gap={4} justify="center">
        <Picture size={32} />
        <Value width={68} size={24} align="left" />
      </Row>
    </Stack>
    <Stack name="objNoHave" hidden />
  </Stack>
);

// ---- All friends

const PLACE = { width: 146, height: 172 };

const Friend = () => (
  <Column name="objHavePlayer" fill gap={12}>
    <Stack size={88}>
      <FriendFace size={88} />
      <Image name="objUsed" image="ui_checkbox_on" size={40} top={-8} right={-12} hidden />
    </Stack>
    <Column gap={0}>
      <Outlined name="labPlayerName" sample="风起长林" size={22} width={142} align="center" />
      <Stack image="trade_crate" width={124} height={40}>
        <Small />
        <Image name="objHidden" image="trade_secret" size={32} />
      </Stack>
    </Column>
  </Column>
);

const place = (
  <Button view="UITradeHelpItem" onClick="onBtnClick" {...PLACE}>
    <Friend />
    <Stack name="objNoHavePlayer" fill hidden>
      <Stack image="ui_slot" size={88} top={2} opacity={170}>
        <Image image="ui_plus" size={44} />
      </Stack>
    </Stack>
  </Button>
);

const friends = (
  <Dialog view="UITradeHelp" title="UITradeHelp_title" ribbon="blue" padding={[64, 24, 24, 24]}>
    <Items name="proUIItemsEx" row={brought} direction="row" gap={16} width={INSIDE} height={116} samples={2} />
    <Stack image="trade_planks" width={INSIDE} height={568}>
      <Items name="helpsUIItemsEx" row={place} wrap gap={12} width={4 * PLACE.width + 36} align="start" samples={12} />
    </Stack>
    <Row gap={16}>
      <Stack width={340} height={100}>
        <PrimaryButton
          name="btnYaoQing"
          text="UITradeHelp_invite"
          width={340}
          height={100}
          onClick="onBtnYaoQingClick"
        />
        <GreyButton
          name="btnYaoQingGray"
          text="UITradeHelp_invite"
          width={340}
          height={100}
          x={0}
          y={0}
          onClick="onBtnYaoQingGrayClick"
          hidden
        />
      </Stack>
      <Label name="labYaoQingDesc" sample="(12/12)" size={30} color="title" bold width={120} align="left" />
    </Row>
  </Dialog>
);

// ---- One of them

const MAIN = { width: 320, height: 100 };

const info = (
  <Dialog
    view="UITradeHelpInfo"
    title="UITradeHelp_title"
    ribbon="blue"
    width={600}
    over={<Stack name="objNoCanClick" fill={-48} blocks hidden />}
  >
    <Row gap={24} width={480}>
      <ClickableAvatar size={112} />
      <Column grow gap={8} align="start">
        <Label name="labPlayerName" sample="风起长林" size={34} color="title" bold align="left" />
        <Label name="labPlayerLevel" sample="Lv.38" size={28} color="soft" bold align="left" />
      </Column>
    </Row>
    <Stack width={536} height={340}>
      <Image image="trade_cardGlow" size={420} />
      <Image name="objNoPro" image="trade_cardBack" {...CARD} />
      <Front name="objPro" x={0} y={0} hidden />
      <Front name="objAnim" x={0} y={0} hidden />
    </Stack>
    <Label
      name="labDesc"
      sample={['选择助手(1/2)', 'Friends who help: 1/2']}
      size={26}
      color="soft"
      width={480}
      align="center"
    />
    <Stack {...MAIN}>
      <Stack name="objNoLook" fill>
        <PrimaryButton name="btnLook" text="UITradeHelpInfo_btnLook" {...MAIN} onClick="onBtnLookClick" />
      </Stack>
      <Stack name="objLookSucc" fill hidden>
        <GreenButton name="btnSelect" text="UITradeHelpInfo_select" {...MAIN} onClick="onBtnSelectClick" />
        <GreyButton
          name="btnQuXiaoSelect"
          text="UITradeHelpInfo_unselect"
          {...MAIN}
          x={0}
          y={0}
          onClick="onBtnQuXiaoSelctClick"
          hidden
        />
        <BlueButton
          name="btnTiHuan"
          text="UITradeHelpInfo_replace"
          {...MAIN}
          x={0}
          y={0}
          onClick="onBtnTiHuanClick"
          hidden
        />
      </Stack>
    </Stack>
  </Dialog>
);

// ---- Who makes room for him

const helper = (
  <Button view="UITradeHelpChangedItem" image="trade_crate" width={220} height={212} onClick="onBtnClick">
    <Stack name="friend" view="UITradeHelpItem" {...PLACE}>
      <Friend />
      <Stack name="objNoHavePlayer" hidden />
    </Stack>
  </Button>
);

const exchange = (
  <Dialog view="UITradeHelpChanged" title="UITradeHelpChanged_title" ribbon="blue" width={600} gap={24}>
    <Label text="UITradeHelpChanged_desc" size={28} color="title" bold width={480} align="center" />
    <Items name="UIItemsEx" row={helper} direction="row" gap={24} width={464} height={212} samples={2} />
  </Dialog>
);

export default [
  prefab('prefabs/panels/UITradeHelp', friends),
  prefab('prefabs/panels/UITradeHelpInfo', info),
  prefab('prefabs/panels/UITradeHelpChanged', exchange),
];
