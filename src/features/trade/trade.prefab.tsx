import {
  BlueButton,
  Button,
  Column,
  Cost,
  Countdown,
  Dialog,
  GreyButton,
  Image,
  Inset,
  Label,
  Mask,
  Outlined,
  PrimaryButton,
  prefab,
  RedDot,
  Row,
  Skeleton,
  Stack,
} from '../../ui/kit';
import { HelperStrip } from './friends/pieces';

const INSIDE = 626;
const MAIN = { width: 380, height: 104 };

/** A look at the harbour. */
const View = () => (
  <Stack image="ui_slot" width={INSIDE} height={300}>
    <Mask shape="rounded" radius={18} width={INSIDE - 12} height={288} x={0} y={0}>
      <Image image="trade_harbour" x={-60} y={216} />
      <Skeleton skeleton="spine/trade_gulls" animation="stand" size={2} x={0} y={80} scale={0.8} />
      <Skeleton skeleton="spine/trade_boats" animation="stand2" size={2} x={40} y={-96} scale={0.66} />
      <Skeleton skeleton="spine/trade_waves" animation="stand" size={2} x={0} y={-112} />
      <Image image="trade_quay" x={60} y={-140} />
    </Mask>
  </Stack>
);

const entry = (
  <Dialog view="UITrade" title="function_Trade" ribbon="blue" help="btnHelp" onHelp="onBtnHelpClick" gap={16} live>
    <View />
    <HelperStrip name="UITradeHelpPlayerItems" width={INSIDE} />
    <Label name="labOpenTimeDesc" sample="6天23小时后结束" size={24} color="soft" width={INSIDE} align="center" />

    <Stack self="stretch" height={236}>
      <Column name="objActiveOpen" fill gap={12} justify="center">
        <Stack width={INSIDE} height={40}>
          <Row name="objRoundEndAtCD" gap={8} hidden>
            <Label text="UITrade_endsIn" size={26} color="text" />
            <Countdown name="labRoundEndAtCD" sample="00:04:59" fontSize={26} />
          </Row>
          <Label name="obj_Jiesuanzhong" text="UITrade_over" size={26} color="good" bold x={0} y={0} hidden />
          <Label name="labPlayTime" sample="剩余进入次数 3" size={26} width={400} align="center" x={0} y={0} />
        </Stack>
        <Stack {...MAIN}>
          <PrimaryButton
            name="btnActiveEnter"
            label="labActiveEnter"
            sample={['进入港口', 'To the Quay']}
            {...MAIN}
            onClick="onBtnActiveEnterClick"
            hidden
          >
            <RedDot name="btnActiveEnterRed" />
          </PrimaryButton>
          <Stack name="objBtnJoin" fill>
            <PrimaryButton name="btnActiveJoin" text="UITrade_join" {...MAIN} onClick="onBtnActiveJoinClick" />
            <GreyButton
              name="btnActiveJoinGray"
              text="UITrade_join"
              {...MAIN}
              x={0}
              y={0}
              onClick="onBtnActiveJoinClick"
              hidden
            />
          </Stack>
        </Stack>
      </Column>
      <Column name="objActiveNoOpen" fill gap={12} justify="center" hidden>
        <Label text="UITrade_opensIn" size={28} color="title" bold />
        <Countdown name="labCD" fontSize={40} sample="00:01:59" />
      </Column>
    </Stack>

    <Row gap={24}>
      <BlueButton name="btnTradeHistory" text="UITrade_tasks" width={220} onClick="onBtnTradeHistoryClick">
        <RedDot name="btnTradeHistoryRed" />
      </BlueButton>
      <BlueButton name="btnTradeShop" text="UITrade_shop" width={220} onClick="onBtnTradeShopClick" />
    </Row>
  </Dialog>
);

const Start = ({ icon, text, name, sample }: { icon?: string; text: string; name: string; sample: string }) => (
  <Column image="trade_crate" width={246} height={210} gap={8} padding={16} justify="center">
    <Image name={icon ? undefined : 'icon'} image={icon} sampleImage="item_tradeCoin" size={84} />
    <Label text={text} size={24} color="soft" width={214} align="center" />
    <Outlined name={name} sample={sample} size={40} width={200} align="center" />
  </Column>
);

const ready = (
  <Dialog view="UITradeReadyWindow" title="UITradeReadyWindow_title" ribbon="blue" width={600} gap={24}>
    <Row gap={16}>
      <Start text="initTradeMoney" name="labNum" sample="1000" />
      <Start icon="trade_warehouse" text="initTradeCangKu" name="labCangKu" sample="100" />
    </Row>
    <Button name="btnSelect" width={520} height={88} onClick="onBtnSelectClick">
      <Inset direction="row" fill gap={16} padding={[12, 24]} align="center">
        <Stack size={48}>
          <Image image="ui_checkbox" size={48} />
          <Image name="btnSelectYes" image="ui_checkbox_on" size={48} x={0} y={0} hidden />
        </Stack>
        <Label
          name="labMore"
          sample={['花费100钻石，带3000贸易币开局', 'Take 3000 coins, for 100 diamonds']}
          size={24}
          grow
          align="left"
        />
      </Inset>
    </Button>
    <Row live gap={16} height={108}>
      <Stack name="objBtnEnterCost" width={140} height={48} hidden>
        <Cost name="btnEnterUICostIdNum" sampleIcon="icon_diamond" sample="100" />
      </Stack>
      <PrimaryButton name="btnEnter" text="UITradeReadyWindow_go" width={340} height={100} onClick="onBtnEnterClick" />
    </Row>
  </Dialog>
);

export default [prefab('prefabs/panels/UITrade', entry), prefab('prefabs/panels/UITradeReadyWindow', ready)];
