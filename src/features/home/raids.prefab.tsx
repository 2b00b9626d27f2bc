import {
  Avatar,
  BlueButton,
  Card,
  Column,
  Countdown,
  Dialog,
  Empty,
  GreenButton,
  Heading,
  Image,
  Items,
  Label,
  List,
  Outlined,
  prefab,
  RedButton,
  Row,
  Stack,
} from '../../ui/kit';
import { FramedAvatar } from '../profile/pieces';

const WIDTH = 640;

const entry = (
  <Card view="UIHomeLogItem" width={WIDTH} height={156} padding={[12, 16]} gap={12}>
    <Stack width={92} height={104}>
      <FramedAvatar name="UIHomePlayerIcon" size={92} />
      <Image name="sign" sampleImage="home_log_lost" size={44} bottom={-4} right={-10} />
    </Stack>
    <Column grow align="stretch" gap={0}>
      <Row justify="between">
        <Label
          name="labName"
          sample={['风起长林..的领地', 'Windrun..’s home']}
          size={26}
          color="title"
          bold
          grow
          align="left"
        />
        <Label name="labTime" sample={['3分钟前', '3 min ago']} size={22} color="soft" width={130} align="right" />
      </Row>
      <Row gap={4} height={92} live>
        <Label
          name="labDesc"
          sample={[
            '风起长林..趁你不在，从你的领地抢走【3级遗失货物】',
            'Windrun.. took “Level 3 Lost Goods” while you were away',
          ]}
          size={24}
          width={321}
          height={88}
          align="left"
          wrap
        />
        <Image name="itemIcon" sampleImage="home_gold" size={48} />
        <Image name="objXian" image="ui_white" color="#d9b98a" width={4} height={72} />
        <RedButton small name="btnGo" text="UIHomeLog_revenge" width={120} onClick="onBtnGoClick" />
      </Row>
    </Column>
  </Card>
);

const Load = () => (
  <Stack view="UIHomePreviewResItem" width={72} height={92}>
    <Image name="itemIcon" sampleImage="home_gold" size={68} top={0} />
    <Outlined name="labItemLevel" sample="LV3" size={22} bottom={0} width={72} align="center" />
  </Stack>
);

const Target = () => (
  <Card view="UIHomeRobItem" width={WIDTH} height={144} padding={[8, 16]} gap={12}>
    <Avatar size={84} face="UIPlayerIcon" />
    <Column grow align="start" gap={4}>
      <Label name="labPlayerName" sample="风起长林.." size={26} color="title" bold width={150} align="left" />
      <Label name="labHomeLevel" sample="LV.5" size={24} color="soft" bold width={150} align="left" />
    </Column>
    <Items name="resources" row={<Load />} direction="row" gap={0} width={216} height={92} samples={3} />
    <GreenButton small text="UIHomeRob_go" width={110} onClick="onBtnGoClick" />
  </Card>
);

export default [
  prefab(
    'prefabs/panels/UIHomeLog',
    <Dialog view="UIHomeLog" title="UIHomeLog_title" height={1080} padding={[64, 24, 24, 24]} align="stretch">
      <List name="logs" row={entry} grow empty={<Empty name="objEmpty" text="UIHomeLog_empty" hidden />} />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIHomeRob',
    <Dialog
      view="UIHomeRob"
      title="UIHomeRob_title"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      height={1210}
      padding={[64, 24, 24, 24]}
      gap={12}
    >
      <Items name="upUIItemsEx" row={<Target />} gap={8} samples={5} width={WIDTH} height={752} />
      <Stack width={WIDTH} height={64}>
        <Stack name="objUpdate" fill>
          <BlueButton
            small
            name="btnRefreshRandomEnemies"
            text="UIHomeRob_draw"
            width={220}
            onClick="onBtnRefreshRandomEnemiesClick"
          />
        </Stack>
        <Row name="objNoCanUpdate" fill justify="center" live hidden>
          <Countdown name="labRefreshRandomEnemiesCDTime" sample="04:59" />
          <Label text="houKeUpdate" size={24} color="soft" />
        </Row>
      </Stack>
      <Heading text="UIHomeRob_enemies" width={WIDTH} />
      <Items
        name="enemyUIItemsEx"
        row={<Target />}
        scrolls
        gap={8}
        samples={2}
        width={WIDTH}
        grow
        empty={<Label text="UIHomeRob_noEnemies" size={26} color="soft" />}
      />
    </Dialog>,
  ),
];
