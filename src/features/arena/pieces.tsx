import {
  type BoxProps,
  Button,
  Card,
  type Children,
  Column,
  GreenButton,
  Image,
  Items,
  Label,
  type LayoutElement,
  Outlined,
  RankRow,
  type RankRowProps,
  RewardSlot,
  Row,
  Skeleton,
  Stack,
} from '../../ui/kit';
import { Mounted } from '../mounts/pieces';
import { Figure } from '../profile/figure';
import { ClickableAvatar } from '../profile/pieces';
import { TitleBadge } from '../titles/badge';

/** Of what lies on a page. */
export const WIDTH = 686;

/** From edge to edge of a page, at its top: the page's `padding` is `GROUND`. */
export const GROUND = [12, 24, 24, 24] as const;
const ground = { width: 712, height: 256, self: 'center', margin: [0, -13] } as const;

/** The stands of the arena, with what stands before them. */
export const Stands = ({ children, ...props }: BoxProps) => (
  <Stack {...ground} {...props}>
    <Image image="arena_stands" top={0} />
    <Skeleton skeleton="spine/arena_torch" animation="stand" scale={0.7} size={2} x={-277} top={100} />
    <Skeleton skeleton="spine/arena_torch" animation="stand" scale={0.7} size={2} x={277} top={100} />
    {children}
  </Stack>
);

/** The summit where the players of all servers meet. */
export const Summit = ({ children, ...props }: BoxProps) => (
  <Stack {...ground} {...props}>
    <Image image="peak_summit" top={0} />
    <Skeleton skeleton="spine/peak_trophy" animation="stand" size={2} x={0} top={124} />
    {children}
  </Stack>
);

/** Tickets held, and a button for more. `icon` names the picture, which describes them. */
export const Tickets = ({ icon, ...props }: BoxProps & { icon: string }) => (
  <Stack width={210} height={52} {...props}>
    <Image image="ui_capsule" fill />
    <Button name={icon} view="UIItemTipsTemplate" width={80} height={80} left={-16}>
      <Image name="icon" sampleImage="icon_ticket" size={56} />
    </Button>
    <Outlined name="labTicketCount" sample="10/30" size={26} left={54} right={44} align="center" />
    <Button name="btnAddTicket" onClick="onBtnAddMoneyTicketClick" width={80} height={80} right={-22}>
      <Image image="ui_plus" size={44} />
    </Button>
  </Stack>
);

export const PeakTickets = () => (
  <Stack name="UIPeakArenaFightTime" view="UIPeakArenaFightTime" width={210} height={52}>
    <Tickets icon="UIMoneyItemTemplate" />
  </Stack>
);

/** Until when nobody can attack a player. */
export const Protection = (props: BoxProps) => (
  <Row name="objDunCd" image="ui_label_plate" height={52} padding={[0, 16, 0, 12]} gap={8} hidden {...props}>
    <Image image="arena_shield" size={40} />
    <Outlined name="labDunCd" sample="62:05" size={26} />
  </Row>
);

/** Below a name: a line with a small picture. */
export const Detail = ({ icon, name, sample, ...props }: BoxProps & { icon: string; name: string; sample: string }) => (
  <Row gap={4} height={32} {...props}>
    <Image image={icon} size={32} />
    <Label name={name} sample={sample} size={24} color="soft" bold width={92} align="left" />
  </Row>
);

/** An opponent. */
export const Opponent = ({ view, children }: { view: string; children?: Children }): LayoutElement => (
  <Card view={view} width={WIDTH} height={148} padding={[12, 16]} gap={16}>
    <ClickableAvatar size={96} level="labPlayerLevel" sampleLevel="Lv.38" />
    <Column width={196} gap={4} align="start">
      <Label name="labPlayerName" sample="风起长林" size={30} bold width={196} align="left" />
      {children}
    </Column>
    <Stack grow height={124}>
      <Image image="arena_sand" bottom={-4} />
      <Figure name="PlayerIcon" size={2} scale={[-0.95, 0.95]} bottom={12} />
      <Mounted name="mounted" figure="PlayerIcon" scale={[-0.74, 0.74]} bottom={4} />
    </Stack>
    <Stack width={160} height={80}>
      <GreenButton small name="btnFight" text="fight" onClick="toFight" width={160} />
      <Protection />
    </Stack>
  </Card>
);

/** Somebody's attack, and the revenge for it. */
export const Attack = ({ view, children }: { view: string; children?: Children }): LayoutElement => (
  <Card view={view} width={WIDTH} height={136} gap={16}>
    <Button name="btnHead" onClick="onBtnHeadClick" size={96}>
      <Image image="ui_head_frame" fill />
      <Image name="UIPlayerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={76} />
      <Stack image="ui_badge_purple" height={40} width={84} bottom={-12}>
        <Outlined name="labPlayerLevel" sample="Lv.38" size={22} width={72} align="center" />
      </Stack>
    </Button>
    <Column grow gap={4} align="stretch">
      <Label name="labPlayerName" sample="风起长林" size={30} bold align="left" />
      <Row gap={12}>
        {children}
        <Label name="labTime" sample="12分钟前" size={24} color="soft" align="left" />
      </Row>
    </Column>
    <Stack width={112} height={80}>
      <Score name="objSucc" label="labSuccScore" icon="ui_up" color="good" sample="+12" />
      <Score name="objFail" label="labFailScore" icon="ui_down" color="bad" sample="-12" hidden />
    </Stack>
    <Stack width={150} height={80}>
      <Stack name="objCanFuChou" fill>
        <GreenButton small name="btnFuChou" text="UIEnemy_revenge" onClick="toFight" width={150} />
        <Protection />
      </Stack>
      <Column name="objBtnFuChouSucc" fill justify="center" gap={0} hidden>
        <Image image="ui_check" size={40} />
        <Label text="UIEnemy_revenged" size={24} color="good" bold width={150} align="center" />
      </Column>
    </Stack>
  </Card>
);

const Score = ({
  label,
  icon,
  color,
  sample,
  ...props
}: Omit<BoxProps, 'color'> & { label: string; icon: string; color: 'good' | 'bad'; sample: string }) => (
  <Row fill gap={4} justify="center" {...props}>
    <Image image={icon} size={32} />
    <Label name={label} sample={sample} size={30} color={color} bold width={72} align="left" />
  </Row>
);

const Guild = () => (
  <Row name="objGuild" gap={4} height={32}>
    <Image image="fn_guild" size={32} />
    <Label name="labGuildName" sample="狮心骑士团" size={24} color="soft" width={140} align="left" />
  </Row>
);

const RANKED = 148;

/** A player in a ranking, with his guild, his title and his glory. */
export const Ranked = ({ children, ...props }: RankRowProps) => (
  <RankRow width={WIDTH} height={RANKED} {...props}>
    {children ? (
      <Row gap={8}>
        {children}
        <Guild />
      </Row>
    ) : (
      <Guild />
    )}
    <TitleBadge width={200} isOptional />
  </RankRow>
);

/** A row of a ranking: a player, or at its end a button for more of them. */
export const RankedOrMore = ({ view, children }: { view: string; children?: Children }): LayoutElement => (
  <Stack view={view} width={WIDTH} height={RANKED}>
    <Ranked name="objItem" samplePlace={4}>
      {children}
    </Ranked>
    <Button name="objNull" onClick="onBtnMoreClick" image="ui_card" fill hidden>
      <Label text="clickToLookMoreRank" size={28} color="title" bold />
    </Button>
  </Stack>
);

/** Some places of a ranking and what they bring: a row of a preview. */
export const Band = () => (
  <Card view="UIRankRewardPreviewItem" width={626} height={112} padding={[12, 16]}>
    <Image name="objMeRank" image="ui_card_on" fill hidden />
    <Label name="labRank" sample="31-100" size={32} color="title" bold width={150} align="center" />
    <Items name="UIItemsEx" row={<RewardSlot size={88} />} direction="row" gap={12} grow samples={3} />
  </Card>
);

/** The server that a player of the peak arena comes from. */
export const ServerName = () => (
  <Label name="labServerName" sample={['12服', 'Server 12']} size={24} color="info" bold align="left" />
);
