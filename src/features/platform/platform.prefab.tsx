import { Button, Cost, Dialog, GreenButton, Image, Inset, Label, Outlined, prefab, Row, Stack } from '../../ui/kit';
import { VideoIcon } from './VideoIcon';

const panels = [
  <Dialog
    view="UIConfirmAuthorization"
    title="UIConfirmAuthorization_title"
    close="btnClosed"
    width={620}
    gap={24}
    live
  >
    <Row gap={24}>
      <Stack image="ui_head_frame" size={112}>
        <Image image="icon_defaultavatar" size={92} />
      </Stack>
      <Label text="UIConfirmAuthorization_what" size={28} color="soft" width={400} wrap />
    </Row>
    <Label name="labComtent" sample="授权后，成为好友助手，进行游戏" size={30} width={540} wrap align="center" />
    <Stack name="btnPH" width={280} height={92}>
      <GreenButton name="btnAuthIos" text="UIConfirmAuthorization_allow" width={280} onClick="onBtnAuthClick" />
    </Stack>
  </Dialog>,

  <Dialog view="UIConfrimAD" title="tishi" close="btnClosed" width={640} gap={24} live>
    <Label name="labComtent" sample="升级时间可缩短30分钟" size={30} width={560} wrap align="center" />
    <Row gap={24} live>
      <Button
        name="btnBuy"
        image="ui_btn_blue"
        direction="column"
        justify="center"
        width={264}
        height={136}
        gap={4}
        padding={[8, 12, 16, 12]}
        onClick="onBtnBuyClick"
      >
        <Outlined text="UIConfrimAD_buy" size={32} outline="outlineBlue" />
        <Cost name="UICostIdNumTemplate" sampleIcon="icon_diamond" sample="20" />
      </Button>
      <Button
        name="btnAD"
        image="ui_btn_gold"
        direction="column"
        justify="center"
        width={264}
        height={136}
        gap={4}
        padding={[8, 12, 16, 12]}
        onClick="onBtnADClick"
      >
        <Outlined text="UIConfrimAD_watch" size={32} outline="outlineGold" />
        <Row gap={8} height={48}>
          <VideoIcon />
          <Outlined name="labBtnADMoneyNum" sample="x1" size={28} outline="outlineGold" />
        </Row>
      </Button>
    </Row>
  </Dialog>,

  <Dialog view="UINativeService" title="UINativeService_title" close="btnClosed" width={620} gap={16}>
    <Inset align="center" padding={24}>
      <Image image="uiservice_code" size={300} />
    </Inset>
    <Label text="UINativeService_scan" size={32} color="title" bold />
    <Label text="UINativeService_follow" size={28} width={540} wrap align="center" />
    <Label name="labAccount" sample="微信号：Korvane" size={28} color="soft" width={540} align="center" />
  </Dialog>,
];

export default panels.map((panel) => prefab(`prefabs/panels/${panel.view}`, panel));
