import { EMValueItemId } from '../../items/enums';
import {
  Box,
  Column,
  CountdownBar,
  Image,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  Resource,
  Row,
  SafeArea,
  Skeleton,
  Stack,
  TileButton,
} from '../../ui/kit';
import { LevelPackRow, Packs, Tasks } from '../activities/activityPages';
import { Festival, FestivalPage } from '../activities/festivalPages';

const BANNER = 'spring_banner';

const Rabbit = () => (
  <Stack size={2} x={-250} y={-270}>
    <Image image="spring_rabbit" x={0} y={0} />
    <Stack name="box_bubble" image="ui_bubble" width={300} height={84} x={70} y={100} anchor={[0.2, 0]}>
      <Label name="lab_bubble" sample="我有点口渴……" size={24} width={280} align="center" />
    </Stack>
  </Stack>
);

/** The tree with what waters it; its cover lies over the whole screen. */
const Watering = () => (
  <Box name="wheelScript" view="UIActivityHolidaySpringWheel" fill>
    <Skeleton name="sp_tree_stand" skeleton="effect/se_zsj_tree" size={2} x={0} y={-290} />
    <SafeArea>
      <Column bottom={16} x={0} gap={12}>
        <Row image="ui_label_plate" height={60} padding={[0, 24]} gap={16}>
          <Image image="item_growth" size={44} />
          <Outlined name="labHeight" sample={['12米', '12 m']} size={34} color="gold" width={110} align="center" />
          <Outlined name="labHeight2" sample={['再长13米有奖励', '13 m to the next reward']} size={24} align="center" />
        </Row>
        <PrimaryButton name="btn" label="btn_lable" sample="浇水十次" width={500} height={104} onClick="onBtnClick">
          <Image image="item_wateringCan" size={60} left={24} />
        </PrimaryButton>
        <Outlined text="spring_desc" size={22} color="cream" />
      </Column>
    </SafeArea>
    <Box name="mask_nocanclick" fill blocks hidden />
  </Box>
);

const tree = (
  <Festival
    view="UIActivityHolidaySpring"
    ground="spring_meadow"
    title="spring_title"
    ribbon="green"
    hasHelp
    resources={<Resource item={EMValueItemId.PlantKettle} />}
    stage={<Skeleton name="sp_light" skeleton="effect/spring_light" animation="stand" size={2} x={0} y={40} />}
    left={
      <>
        <TileButton name="btn_task" icon="icon_task" text="spring_tasks" dot="btn_taskRed" onClick="onBtnTaskClick" />
        <TileButton
          name="btn_package"
          icon="icon_gift"
          text="spring_packages"
          dot="btn_packageRed"
          onClick="onBtnPackageClick"
        />
      </>
    }
    right={
      <>
        <TileButton
          name="btn_growUpReward"
          icon="item_growth"
          text="spring_growth"
          dot="btn_growUpRewardRed"
          onClick="onBtnGrowUpRewardClick"
        />
        <TileButton name="btn_rewardPreview" icon="icon_chest" text="spring_prizes" onClick="onBtnRewardPreviewClick" />
      </>
    }
    cover={
      <>
        <Watering />
        <Rabbit />
      </>
    }
  />
);

export default [
  prefab('prefabs/panels/UIActivityHolidaySpring', tree),
  prefab(
    'prefabs/panels/UIActivityHolidaySpringLevelUp',
    <FestivalPage
      view="UIActivityHolidaySpringLevelUp"
      title="spring_levelup_title"
      ribbon="green"
      help="btn_help"
      onHelp="onBtnHelpClick"
    >
      <Stack width={686} height={200}>
        <Image image={BANNER} fill />
        <CountdownBar name="lab_time" sample="9天23:59:59 后结束" bottom={-12} />
      </Stack>
      <Row margin={[12, 0, 0, 0]} gap={8} justify="center">
        <Image image="item_growth" size={44} />
        <Label name="lab_height" sample="当前高度：128" size={30} color="title" bold width={320} align="left" />
      </Row>
      <Items name="UIItemsEx" row={<LevelPackRow />} gap={12} grow scrolls samples={5} />
    </FestivalPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityHolidaySpringTask',
    <FestivalPage
      view="UIActivityHolidaySpringTask"
      live
      title="spring_tasks"
      ribbon="green"
      help="btn_help"
      onHelp="onBtnHelpClick"
    >
      <Tasks banner={BANNER} fits />
    </FestivalPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityHolidaySpringPackage',
    <FestivalPage
      view="UIActivityHolidaySpringPackage"
      live
      title="spring_packages"
      ribbon="green"
      help="btn_help"
      onHelp="onBtnHelpClick"
    >
      <Packs banner={BANNER} fits />
    </FestivalPage>,
  ),
];
