import {
  Button,
  Column,
  GreenButton,
  GreyButton,
  IconButton,
  Image,
  Label,
  Outlined,
  ProgressBar,
  Row,
  Stack,
} from '../../../ui/kit';
import { ClickableAvatar } from '../../profile/pieces';
import { WIDTH } from '../pieces';

/** Rows grow downwards from their upper edge. */
const TOP = { anchor: [0.5, 1], x: 0, top: 0 } as const;

/** A text or an emoji in a bubble beside its writer: the player himself stands on the right. */
export const Saying = ({ name, isMine }: { name: string; isMine?: boolean }) => {
  const side = isMine ? 'right' : 'left';
  const corner = [isMine ? 1 : 0, 1] as const;
  const away = (distance: number) => ({ [side]: distance });
  return (
    <Stack name={name} view="UIGuildItemChat" width={WIDTH} height={130} {...TOP} hidden>
      <ClickableAvatar size={88} level="lvLabel" sampleLevel="Lv.38" top={0} {...away(0)} />
      <Image name="job" sampleImage="guild_leader" size={40} top={-4} {...away(60)} hidden />
      <Label
        name="labPlayerName"
        sample="风起长林"
        size={24}
        color="soft"
        bold
        width={320}
        align={side}
        top={0}
        {...away(108)}
      />
      <Stack
        name="myBg"
        image={isMine ? 'chat_bubble_me' : 'chat_bubble'}
        width={300}
        height={64}
        anchor={corner}
        top={36}
        {...away(100)}
      >
        <Label name="labText" sample="大家好！" size={28} anchor={corner} top={14} {...away(22)} />
        <Image name="faceIcon" size={96} anchor={corner} top={2} {...away(12)} add={{ UIAnimImgAuto: {} }} hidden />
      </Stack>
    </Stack>
  );
};

/** What has happened in the guild. */
export const Happening = ({ name }: { name: string }) => (
  <Stack name={name} view="UIGuildItemSystem" width={WIDTH} height={44} {...TOP} hidden>
    <Stack image="ui_label_plate" width={520} height={40}>
      <Outlined
        name="labText"
        sample={['风起长林加入了骑士团', '风起长林 has joined the guild']}
        size={22}
        width={490}
        align="center"
      />
    </Stack>
  </Stack>
);

/** Somebody needs help with his box. */
export const BoxCall = ({ name }: { name: string }) => (
  <Stack name={name} view="UIUnionItemHelpBox" width={WIDTH} height={148} {...TOP} hidden>
    <Row image="ui_card_on" width={WIDTH} height={148} padding={16} gap={12}>
      <ClickableAvatar name="UIPlayerIconEx" face="uiPlayerIcon" size={92} />
      <Column grow gap={4} align="stretch">
        <Label name="lab_playername" sample="风起长林" size={28} bold align="left" />
        <Label text="UIGuildChat_text_helpBoxDesc" size={24} color="soft" align="left" />
        <Row gap={4}>
          <ProgressBar name="fm_sliderbg" label="slider_value" sample="3/5" grow />
          <IconButton name="btnTip" image="ui_info" size={44} height={44} onClick="onBtnTipClick" />
        </Row>
      </Column>
      <Stack width={170} height={84}>
        <GreenButton
          small
          name="btn_help"
          text="UIGuildChat_btnHelpBox"
          width={170}
          height={80}
          onClick="onBtnZhuliClick"
        />
        <GreyButton small name="btn_help_gray" text="UIGuildChat_btnHelpBox" width={170} height={80} disabled hidden />
      </Stack>
    </Row>
  </Stack>
);

/** A moving emoji to choose. */
export const Face = () => (
  <Button view="UIFaceItem" size={104} onClick="onBtnFaceClick">
    <Image name="icon" sampleImage="face_fire_03" size={92} add={{ UIAnimImgAuto: {} }} />
  </Button>
);

/** Somebody who has helped, or the place for one more. */
export const Helper = ({ size = 88 }: { size?: number }) => (
  <Stack view="UIGuildChatBoxTipsPlayerItem" size={size}>
    <ClickableAvatar name="objHave" size={size} />
    <Image name="objNoHave" image="ui_slot" size={size} hidden />
  </Stack>
);
