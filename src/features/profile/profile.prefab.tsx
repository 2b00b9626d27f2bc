import { StringDefine } from '../../app/StringDefine';
import {
  Attributes,
  Avatar,
  Badge,
  BlueButton,
  Box,
  Button,
  CloseButton,
  Column,
  Dialog,
  Image,
  Inset,
  Label,
  node,
  prefab,
  RedButton,
  Row,
  Screen,
  ScrollView,
  Stack,
} from '../../ui/kit';
import { EquipSlot } from '../equipment/equipSlot';
import { Mounted } from '../mounts/pieces';
import { TitleBadge } from '../titles/badge';
import { PlayerStage } from './pieces';

const WIDTH = 690;
const HEIGHT = 770;
const INSIDE = 634;
const SLOT = 80;
const GAP = 8;

const slots = (from: number, to?: number) =>
  StringDefine.equipTypeIds
    .slice(from, to)
    .map((slot) => <EquipSlot name="UIMainEquipItems" view="UIPlayerEquipItem" slot={slot} size={SLOT} />);

/** A function that the player has taken up, or a grey picture of it. */
const FunctionButton = ({ name, icon }: { name: string; icon: string }) => (
  <Stack name={name} view="UIPlayerFunctionBtn" size={SLOT}>
    <Button name="btn" fill>
      <Stack name="objNoOpen" image="ui_btn_tile" color="#e2d2b4" fill>
        <Image image={icon} gray size={52} opacity={140} />
      </Stack>
      <Stack name="objOpen" image="ui_btn_tile" fill hidden>
        <Image image={icon} size={56} />
      </Stack>
    </Button>
  </Stack>
);

const Post = () => (
  <Stack
    name="job"
    width={92}
    height={40}
    add={{
      NodeSwitch: {
        map: [
          { name: '100', obj: node('leader') },
          { name: '50', obj: node('deputy') },
        ],
      },
    }}
  >
    <Badge name="leader" text="guild_leader" color="gold" height={40} />
    <Badge name="deputy" text="guild_deputy" color="blue" height={40} />
  </Stack>
);

/** Who he is. */
const Profile = () => (
  <Row width={INSIDE} height={112} gap={16}>
    <Avatar size={100} level="labPlayerLv" sampleLevel="Lv.138" face="UIPlayerIcon" />
    <Column width={270} gap={8} align="start" live>
      <Label name="labPlayerName" sample="风起长林" size={34} color="title" bold width={270} align="left" />
      <Row name="objGuild" gap={8} width={270} height={40}>
        <Image image="fn_guild" size={36} />
        <Label name="labGuildName" sample="狮心骑士团" size={26} width={126} align="left" />
        <Post />
      </Row>
    </Column>
    <Column grow gap={8} align="end">
      <Row name="objPlayerScore" gap={8} padding={[0, 48, 0, 0]}>
        <Label text="UIPlayerInfo_score" color="soft" />
        <Label name="labPlayerScore" sample="12800" size={28} color="title" bold width={84} align="left" />
      </Row>
      <Stack width={190} height={64}>
        <BlueButton small name="btnOtherPros" text="detailInfo" width={190} onClick="onBtnOtherProsClick" />
        <BlueButton
          small
          name="btnOtherProsDuiBi"
          text="attributeComparison"
          width={190}
          onClick="onBtnOtherProsDuiBiClick"
          hidden
        />
      </Stack>
    </Column>
  </Row>
);

/** What he wears. */
const Gear = () => (
  <Column gap={GAP}>
    <Row width={INSIDE} justify="between">
      <Row width={2 * SLOT + GAP} wrap gap={GAP}>
        {slots(0, 6)}
      </Row>
      <PlayerStage figure="PlayerIcon" width={274} height={3 * SLOT + 2 * GAP} meadow={400}>
        <Mounted name="mounted" figure="PlayerIcon" scale={1.2} bottom={28} />
        <Button name="btnUIPlayerTitleAndGlory" width={210} height={80} top={-14} onClick="onBtnTitleClick" />
        <TitleBadge top={-4} x={0} />
      </PlayerStage>
      <Row width={2 * SLOT + GAP} wrap gap={GAP}>
        {slots(6, 12)}
      </Row>
    </Row>
    <Row width={INSIDE} justify="between">
      <FunctionButton name="btnFishGrid" icon="fn_tackle" />
      {slots(12)}
      <FunctionButton name="btnAtlas" icon="fn_atlas" />
    </Row>
  </Column>
);

const ATTRIBUTES = INSIDE - 48;
const COLUMN = (ATTRIBUTES - 8) / 2;

/** The template of all rows; there is room for the four that everybody has. */
const attribute = (
  <Row name="objProItem" view="UIProItem" width={COLUMN} height={32} gap={8} padding={[0, 12, 0, 0]} hidden>
    <Label name="labName" sample="生命" color="soft" grow align="left" />
    <Label name="labValue" sample="12800" bold width={110} align="right" />
  </Row>
);

/** How strong he is. */
const Strength = () => (
  <Inset name="UIPlayerProItems" view="UIPlayerProItems" width={INSIDE} height={232} gap={8} padding={[12, 24]}>
    <Row name="objBaseProItemParent" width={ATTRIBUTES} wrap live gap={8}>
      {{ ...attribute, samples: 4 }}
    </Row>
    <Image image="ui_line" width={ATTRIBUTES} height={4} />
    <ScrollView width={ATTRIBUTES} grow content="objProItemParent" wrap live gap={8} />
  </Inset>
);

export default [
  prefab(
    'prefabs/panels/UIPlayerInfo',
    <Screen name="UIPlayerInfo" view="UIPlayerInfo" align="center" justify="center">
      <Box name="panel" width={WIDTH} height={HEIGHT} x={0} y={0}>
        <Column
          name="anchor"
          image="ui_dialog"
          blocks
          width={WIDTH}
          height={HEIGHT}
          top={0}
          x={0}
          anchor={[0.5, 1]}
          padding={[24, 0]}
          gap={12}
        >
          <Profile />
          <Gear />
          <Strength />
          <RedButton
            name="btnHelperJieChuGuanXi"
            text="UIPlayerInfo_endEmployment"
            top={HEIGHT - 24}
            x={0}
            onClick="onBtnHelperJieChuGuanXiClick"
            hidden
          />
          <CloseButton right={-10} top={-20} />
        </Column>
      </Box>
    </Screen>,
  ),

  prefab(
    'prefabs/panels/UIPlayerOtherPros',
    <Dialog view="UIPlayerOtherPros" title="attributeDetails" help="btnHelp" onHelp="onBtnHelpClick" height={1100}>
      <Image name="objUp" image="ui_chevron_up" hidden />
      <Attributes name="UIItemsEx" width={INSIDE} grow samples={12} empty="kong" arrows={false} described />
      <Image name="objDown" image="ui_chevron_down" hidden />
    </Dialog>,
  ),
];
