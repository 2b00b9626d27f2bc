import {
  Button,
  Column,
  GreenButton,
  GreyButton,
  IconButton,
  Image,
  Input,
  Items,
  Label,
  Outlined,
  Page,
  prefab,
  Row,
  Stack,
} from '../../ui/kit';
import { ClickableAvatar } from '../profile/pieces';
import { Face, Helper } from './chat/pieces';
import { WIDTH } from './pieces';
import { LONGEST_MESSAGE } from './rules';

const face = (
  <Stack name="face" view="UIGuildItemFace" width={WIDTH} height={150}>
    <Stack name="objLeft" size={2} x={-180} y={0} />
    <Stack name="objRight" size={2} x={180} y={0} />
    <Stack name="bg" width={320} height={150} x={-180} y={0}>
      <Image name="myBg" image="chat_bubble" width={124} height={104} left={0} top={40} />
      <Image name="iconFace" size={96} left={14} top={44} add={{ UIAnimImgAuto: {} }} />
      <Label name="labPlayerName" sample="风起长林" size={24} bold width={150} align="left" left={0} top={0} />
      <Image name="guild_huiZhang" sampleImage="guild_huiZhang" size={36} right={120} top={0} />
      <Label name="labJob" sample="会长" size={22} color="soft" width={110} align="left" right={0} top={4} />
      <Label name="labTime" sample="3小时前" size={22} color="soft" width={170} align="left" right={0} bottom={8} />
    </Stack>
  </Stack>
);

const homeCall = (
  <Row name="homeCall" view="UIUnionItemHelpHome" image="ui_card_on" width={WIDTH} height={216} padding={16} gap={12}>
    <Stack size={96}>
      <Image name="objPlayerIconMe" image="ui_slot_on" fill={-6} />
      <Image name="objPlayerIconOther" image="ui_slot" fill={-6} />
      <ClickableAvatar name="UIPlayerIconEx" face="uiPlayerIcon" size={92} />
    </Stack>
    <Column grow gap={4} align="stretch">
      <Label name="lab_playername" sample="风起长林" size={28} bold align="left" />
      <Label name="lab_resNameAndLevel" sample="Lv.3金币堆" size={24} color="soft" align="left" />
      <Label name="labHelperDesc" sample={['已帮助人数1/3', 'Helpers 1/3']} size={24} align="left" />
      <Items name="UIItemsEx" row={<Helper size={80} />} direction="row" gap={8} width={300} height={80} samples={3} />
    </Column>
    <Stack width={190} height={84}>
      <GreenButton
        small
        name="btn_help"
        label="btn_lab"
        sample={['派遣宠物', 'Send a pet']}
        width={190}
        height={80}
        onClick="onBtnZhuliClick"
      />
      <GreyButton
        small
        name="btn_help_gray"
        label="btn_lab"
        sample={['派遣宠物', 'Send a pet']}
        width={190}
        height={80}
        disabled
        hidden
      />
    </Stack>
  </Row>
);

const reward = (
  <Button view="UIGuildActivityItemRewardItem" image="ui_slot" size={104} onClick="onBtnTips">
    <Image name="rewardIcon" sampleImage="icon_diamond" size={72} />
    <Outlined name="rewardCount" sample="36" size={24} bottom={6} right={10} left={10} align="right" />
  </Button>
);

const line = (
  <Stack name="line" view="UIGuildFaceAndText" width={WIDTH} height={320}>
    <Stack name="objFace" image="ui_inset" width={WIDTH} height={228} top={0} hidden>
      <Items name="faceUIItemsEx" row={<Face />} direction="row" wrap gap={4} width={650} height={212} samples={12} />
    </Stack>
    <IconButton name="btnFace" image="chat_face" size={64} left={0} bottom={0} onClick="onBtnFaceClick" />
    <Image name="btnFaceGray" image="chat_face" gray size={64} left={8} bottom={8} hidden />
    <IconButton name="btnFaceBack" image="ui_close" size={56} right={0} bottom={0} onClick="onBtnFaceBack" />
    <Input
      name="input"
      hint="guild_sendMes"
      maxLength={LONGEST_MESSAGE}
      width={500}
      height={80}
      bottom={0}
      onReturn="onEditingReturn"
    />
    <Label name="Chatfunction" text="guild_noCanChat" size={26} color="soft" bottom={20} hidden />
  </Stack>
);

/** What the guild's screens will show one day, to look at. */
export default prefab(
  'prefabs/dev/UIGuildSamples',
  <Page view="UIGuildSamples" literalTitle="骑士团" align="center">
    {face}
    {homeCall}
    <Items name="rewards" row={reward} direction="row" gap={12} height={104} samples={4} />
    <Stack grow />
    {line}
  </Page>,
);
