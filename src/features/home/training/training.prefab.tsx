import {
  Badge,
  CloseButton,
  Column,
  Cost,
  GreenButton,
  Image,
  Items,
  Label,
  Outlined,
  prefab,
  RedDot,
  Resource,
  Row,
  SafeArea,
  Screen,
  Stack,
  Title,
} from '../../../ui/kit';
import { Figure } from '../../profile/figure';
import { EMHomeItemId } from '../EMHomeItemId';

const TILE = { width: 356, height: 400 };
const GAP = 8;
const BUTTON = { width: 300, height: 84 };

const Step = ({ name, size = 44, ...place }: { name: string; size?: number; right?: number; top?: number }) => (
  <Stack name={name} view="UIHomeTrainIProgressStateItem" size={size} {...place}>
    <Image image="ui_star_off" size={size} />
    <Image name="objSelect" image="ui_star" size={size} hidden />
  </Stack>
);

const building = (
  <Column view="UIHomeTrainItem" image="ui_card" {...TILE} padding={[12, 16]} gap={4}>
    <Stack width={320} height={164}>
      <Image image="home_patch" width={300} height={70} bottom={-8} x={0} />
      <Image name="icon" sampleImage="home_icon_train1" width={220} height={170} bottom={0} />
      <Badge label="labLevel" sample="Lv.20" color="purple" top={0} left={0} width={100} height={40} />
      <Step name="UIHomeTrainIProgressStateItem" right={0} top={0} />
    </Stack>
    <Label name="labName" sample="铁匠铺" size={30} color="title" bold width={320} align="center" />
    <Row gap={8} height={36} live justify="center">
      <Label name="labPro" size={26} bold />
      <Label name="labProAdd" size={26} color="good" bold />
    </Row>
    <Stack width={320} height={122}>
      <Stack name="objLevel" fill>
        <GreenButton name="btn" literal="" {...BUTTON} top={0} x={0} onClick="onBtnClick">
          <Row gap={12} x={0} y={4}>
            <Outlined text="UIHomeTrain_up" size={32} outline="outlineGreen" />
            <Cost name="btnUICostIdNum" sampleIcon="home_stone" sample="200" />
          </Row>
          <RedDot name="btnRed" />
        </GreenButton>
        <Label name="labHomeLevel" sample="需要领地10级" size={24} color="bad" bold bottom={0} x={0} hidden />
        <Row name="btnSucc" gap={8} top={20} x={0} hidden>
          <Image image="ui_check" size={44} />
          <Label text="UIHomeTrain_done" size={26} color="good" bold />
        </Row>
      </Stack>
      <Row name="objMaxLevel" gap={8} top={20} x={0} hidden>
        <Image image="ui_star" size={44} />
        <Label text="UIHomeTrain_max" size={30} color="good" bold />
      </Row>
    </Stack>
  </Column>
);

export default prefab(
  'prefabs/panels/UIHomeTrain',
  <Screen view="UIHomeTrain" blocks>
    <Image image="home_training" width={980} height={1797} x={0} y={0} />
    <SafeArea>
      <Row top={16} left={16} height={60} besideMenu>
        <Resource name="UIMoneyItemTemplate" item={EMHomeItemId.Stone} />
      </Row>
      <Title title="UIHomeTrain_title" ribbon="green" top={88} x={0} belowMenu={8} />
      <CloseButton right={12} top={88} belowMenu={8} />
      <Column name="UIHomeTrainIProgress" view="UIHomeTrainIProgress" x={0} y={410} gap={4} width={620}>
        <Stack image="ui_label_plate" height={48} padding={[0, 24]}>
          <Outlined name="labStage" sample="恭喜！训练完成！" size={28} color="gold" align="center" width={560} />
        </Stack>
        <Row name="objSteps" gap={8}>
          {[0, 1, 2, 3].map(() => (
            <Step name="steps" />
          ))}
        </Row>
      </Column>
      <Items
        name="UIItemsEx"
        row={building}
        wrap
        gap={GAP}
        samples={4}
        width={2 * TILE.width + GAP}
        height={2 * TILE.height + GAP}
        x={0}
        y={-60}
      />
      <Stack size={2} x={0} bottom={22}>
        <Image image="ui_shadow" width={170} height={48} x={0} y={0} />
        <Figure name="me" size={2} scale={1.15} x={0} y={10} />
      </Stack>
    </SafeArea>
  </Screen>,
);
