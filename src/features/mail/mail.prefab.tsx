import {
  Button,
  Column,
  Dialog,
  Empty,
  IconButton,
  Image,
  Items,
  Label,
  Page,
  PrimaryButton,
  prefab,
  RedButton,
  RedDot,
  RewardSlot,
  Row,
  ScrollView,
  Skeleton,
  Stack,
  VirtualList,
} from '../../ui/kit';

const WIDTH = 682;
const SENDER = ['冒险者公会的行囊', 'Your pack from the guild hall'] as const;

/** When it came, and how long it stays. */
const Times = ({ look, width }: { look: string; width: number }) => (
  <>
    <Label
      name={`${look}_lab_sendTime`}
      sample={['3小时前', '3h ago']}
      size={22}
      color="soft"
      width={width}
      align="left"
    />
    <Label
      name={`${look}_lab_guoQiTime`}
      sample={['29天后过期', 'Expires in 29 d']}
      size={22}
      color="soft"
      width={width}
      align="left"
    />
  </>
);

const letter = (
  <Button
    view="UIMailboxItem"
    name="btn"
    onClick="onBtnClick"
    width={WIDTH}
    height={184}
    props={{ adaptiveSize: true }}
  >
    <Column
      name="obj_common"
      image="mail_row"
      width={WIDTH}
      height={184}
      padding={[12, 16, 8, 16]}
      gap={4}
      align="stretch"
    >
      <Row gap={12} height={52}>
        <Image image="mail_sealed" size={52} />
        <Label name="common_lab_title" sample={SENDER} size={30} color="title" bold grow align="left" />
      </Row>
      <Row gap={8} grow>
        <Column gap={4} width={268}>
          <Times look="common" width={268} />
        </Column>
        <Row name="common_obj_reward" gap={4} grow justify="end">
          <Items
            name="common_reward_UIItems"
            row={<RewardSlot size={106} />}
            direction="row"
            gap={8}
            width={334}
            height={106}
            samples={3}
          />
          <Label name="common_reward_point" literal="…" size={36} bold width={32} align="center" />
        </Row>
      </Row>
    </Column>
    <Row name="obj_getsucc" image="mail_row_done" width={WIDTH} height={100} padding={[8, 16]} gap={12} hidden>
      <Image image="mail_emptied" size={52} />
      <Column grow gap={4} align="stretch">
        <Label name="getsuc_lab_title" sample={SENDER} size={28} color="soft" bold align="left" />
        <Row gap={16}>
          <Times look="getsuc" width={270} />
        </Row>
      </Column>
    </Row>
    <RedDot name="obj_red" top={4} right={4} />
  </Button>
);

/** A letter's words: title, text, date. A long text is scrolled. */
const Words = ({ part }: { part: 'reward' | 'noReward' }) => (
  <>
    <Label name={`${part}_lab_title`} sample={SENDER} size={32} color="title" bold align="center" self="stretch" />
    <Image image="ui_line" height={4} self="stretch" />
    <ScrollView grow self="stretch" live>
      <Label
        name={`${part}_lab_content`}
        sample="每位登记在册的冒险者都会得到一只行囊。请清点其中的物品，遗失不补。"
        size={28}
        width={556}
        wrap
        align="left"
      />
    </ScrollView>
    <Row self="stretch" justify="between">
      <Image image="mail_postmark" width={152} height={80} opacity={110} />
      <Label
        name={`${part}_lab_sendTime`}
        sample={['3小时前', '3h ago']}
        size={24}
        color="soft"
        width={300}
        align="right"
      />
    </Row>
  </>
);

export default [
  prefab(
    'prefabs/panels_new/UIMailbox',
    <Page
      view="UIMailbox"
      title="UIMailbox_title"
      close="btn_closed"
      align="center"
      footer={
        <>
          <RedButton name="btn_delAll" text="UIMailbox_btn_dellAll" onClick="onBtnDelAllClick" />
          <PrimaryButton name="btn_getAllReward" text="UIMailbox_btn_getlAll" onClick="onBtnGetRewardAllClick" />
        </>
      }
    >
      <Stack image="mail_office">
        <Skeleton
          name="owl"
          skeleton="spine/postOwl"
          animation="stand"
          loop
          width={128}
          height={128}
          anchor={[0.5, 0]}
          x={0}
          bottom={30}
        />
      </Stack>
      <Stack grow self="stretch">
        <Column name="obj_panel" fill align="stretch">
          <VirtualList name="UIItemsEx" row={letter} grow gap={12} samples={4} />
        </Column>
        <Empty name="obj_nullPanel" text="UIMailbox_noItems" hidden />
      </Stack>
    </Page>,
  ),

  prefab(
    'prefabs/panels_new/UIMailboxSecond',
    <Dialog view="UIMailboxSecond" title="UIMailboxSecond_title" close="btn_closed" gap={24}>
      <Stack name="paper" image="mail_paper" width={626} height={640}>
        <Column name="obj_rewardPanel" fill={24} gap={12}>
          <Words part="reward" />
          <Stack height={120} self="stretch">
            <Items
              name="reward_centerUIItems"
              row={<RewardSlot size={112} />}
              direction="row"
              gap={16}
              height={112}
              samples={4}
            />
            <Items
              name="reward_scrollviewUIItems"
              row={<RewardSlot size={112} />}
              direction="row"
              gap={16}
              scrolls
              height={112}
              width={556}
              samples={5}
              hidden
            />
            {/* Beside the postmark: it hides no gift. */}
            <Image name="reward_stamp" image="ui_stamp_done" x={0} y={112} hidden />
          </Stack>
        </Column>
        <Column name="obj_noReward_panel" fill={24} gap={12} hidden>
          <Words part="noReward" />
        </Column>
      </Stack>
      <Stack width={626} height={92}>
        <PrimaryButton name="btn_getReward" text="get" onClick="onBtnGetRewardClick" />
        <PrimaryButton name="btn_confrim" text="determine" onClick="onBtnClosedClick" hidden />
        <IconButton name="btn_delete" image="mail_bin" onClick="onBtnDeleteClick" right={0} hidden />
      </Stack>
    </Dialog>,
  ),
];
