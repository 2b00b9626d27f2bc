import {
  BlueButton,
  type Children,
  Countdown,
  Dialog,
  type DialogProps,
  Heading,
  Items,
  Label,
  PrimaryButton,
  prefab,
  RedDot,
  Row,
  ScrollView,
  TaskRow,
} from '../../ui/kit';
import { LevelPackRow, PackRow } from './activityPages';

export const INSIDE = 642;

interface LevelFestivalProps {
  /** Classes of its three dialogs: tasks, packs, and the fund that opens with the levels. */
  panels: [tasks: string, packs: string, fund: string];
  ribbon: DialogProps['ribbon'];
  /** The title of the tasks, and of the packs. */
  tasksTitle: Pick<DialogProps, 'title' | 'titleName' | 'sampleTitle'>;
  packsTitle: string;
  /** Its own picture, over the tasks. */
  picture: Children;
  /** How far the player has come. */
  level: Children;
}

/** The label that tells the level. */
export const Level = ({ sample }: { sample: string | [string, string] }) => (
  <Label name="labLv" sample={sample} size={28} color="title" bold align="left" />
);

/** The dialogs of a festival whose tasks raise a level, and whose levels unlock what can be bought. */
export function levelFestival({ panels, ribbon, tasksTitle, packsTitle, picture, level }: LevelFestivalProps) {
  const [tasks, packs, fund] = panels;
  const padding = [64, 24, 24, 24] as const;
  const top = (
    <Row width={INSIDE} justify="between">
      {level}
      <Countdown name="labTime" sample="6天23:59:59 后结束" />
    </Row>
  );
  return [
    prefab(
      `prefabs/panels/${tasks}`,
      <Dialog view={tasks} {...tasksTitle} ribbon={ribbon} height={1040} padding={padding}>
        {picture}
        {top}
        <Items
          name="UIItemsEx"
          row={<TaskRow view="UIActivityTaskItem" width={INSIDE} />}
          gap={12}
          width={INSIDE}
          grow
          scrolls
          samples={3}
        />
        <Row gap={24}>
          <BlueButton name="btnShop" text="shop" width={260} onClick="onBtnShopClick">
            <RedDot name="btnShopRed" />
          </BlueButton>
          <PrimaryButton name="btnFund" text="UIFisivityFishFund_title" width={300} onClick="onBtnFundClick">
            <RedDot name="btnFundRed" />
          </PrimaryButton>
        </Row>
      </Dialog>,
    ),

    prefab(
      `prefabs/panels/${packs}`,
      <Dialog view={packs} title={packsTitle} ribbon={ribbon} live padding={padding}>
        {top}
        <ScrollView width={INSIDE} height={1016} fits gap={16} live>
          <Items name="upItems" row={<PackRow width={INSIDE} />} gap={12} width={INSIDE} samples={3} />
          <Heading text="UIActivityWeeklyNewShop_levels" width={INSIDE} />
          <Items name="downItems" row={<LevelPackRow width={INSIDE} />} gap={12} width={INSIDE} samples={2} />
        </ScrollView>
      </Dialog>,
    ),

    prefab(
      `prefabs/panels/${fund}`,
      <Dialog view={fund} title="UIFisivityFishFund_title" ribbon={ribbon} height={1160} padding={padding}>
        {top}
        <Items
          name="UIItemsEx"
          row={<LevelPackRow width={INSIDE} />}
          gap={12}
          width={INSIDE}
          grow
          scrolls
          samples={5}
        />
      </Dialog>,
    ),
  ];
}
