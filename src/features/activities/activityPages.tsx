import { HAZE, SKY_RUNS_OUT } from '../../../tools/art/banner';
import { EMValueItemId } from '../../items/enums';
import {
  type BoxProps,
  Button,
  Card,
  type Children,
  Column,
  Cost,
  CountdownBar,
  Fill,
  GoodsTile,
  GreenButton,
  GreyButton,
  Image,
  ItemSlot,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PageTab,
  PrimaryButton,
  RedDot,
  Resource,
  RewardSlot,
  Row,
  Stack,
  Tag,
  TaskRow,
  type TitleProps,
} from '../../ui/kit';

// What activities have in common, each with its own picture on top, or over the scene of its `ActivityTabs`. Their panels
// derive from the class of the same page:
//
//   <TabPage view="UIActivityNewPlayerSignIn"><SignIn sky="welcome" /></TabPage>
//   class UIActivityNewPlayerSignIn extends SignInPage

const WIDTH = 686;
/** How wide a page's wooden edge is, and how far from the side its content begins. */
const PAGE_EDGE = 11;
const PAGE_SIDE = 24;

interface PageProps {
  /** The activity's own picture, 686 × 200, above what the page shows. Left out where the frame has a scene there. */
  banner?: string;
}

/** Until when it runs, and its picture. */
const Top = ({ banner, sample }: PageProps & { sample?: string }) => (
  <Stack width={WIDTH} height={200}>
    {banner && <Image image={banner} fill />}
    <CountdownBar name="labTime" sample={sample} bottom={-12} />
  </Stack>
);

// ---- Signing in

interface DaysProps {
  /** Class of the days, where they are of the activity's own kind. */
  day?: string;
  /** Text key: what is so good about the last day. */
  promise?: string;
}

/** A day. The last one is wide, and has room for a mount. */
function Day({ day = 'UIActivitySignItem', promise, isLast = false }: DaysProps & { isLast?: boolean }) {
  const [width, height] = isLast ? [WIDTH, 216] : [220, 212];
  return (
    <Stack name="UIItemsEx" view={day} width={width} height={height}>
      <Image name="bg_nocanget" image="ui_card" fill />
      <Stack name="bg_canget" fill hidden>
        <Image image="activity_day_open" fill />
        <Image image="ui_rays" size={204} opacity={190} add={{ TweenRotate: {} }} />
      </Stack>
      <Outlined name="labDay" sample="第1天" size={26} top={8} />
      <ItemSlot name="itemIcon" size={isLast ? 112 : 104} y={-2} />
      <Button name="objMountTips" width={200} height={140} onClick="showMountTips" hidden>
        <Stack name="objMountParent" size={1} y={-60} />
      </Button>
      {promise && <Tag text={promise} color="gold" fontSize={24} top={16} left={-4} />}
      <Label name="labName" sample="加速券" size={24} bold width={width - 24} align="center" bottom={8} />
      <Stack name="objMask" fill hidden>
        <Image image="ui_card_off" fill opacity={170} />
        <Image image="ui_stamp_done" size={96} />
      </Stack>
    </Stack>
  );
}

interface SignInProps extends PageProps, DaysProps {
  /** In place of a banner, on `ActivityTabs`: the prefix of a `festivalScene` of tools/art, whose sky grows with the screen. */
  sky?: string;
  /** What moves in front of it. */
  children?: Children;
}

const Sky = ({ sky, children }: Pick<SignInProps, 'sky' | 'children'>) => (
  <Stack width={WIDTH} height={200} grow>
    <Mask top={0} right={PAGE_EDGE - PAGE_SIDE} bottom={-SKY_RUNS_OUT} left={PAGE_EDGE - PAGE_SIDE}>
      <Image image={`${sky}_sky`} x={0} bottom={0} />
      <Image image={`${sky}_haze`} height={HAZE} top={0} left={0} right={0} />
    </Mask>
    {children}
    <CountdownBar name="labTime" bottom={-12} />
  </Stack>
);

/** Seven days and the button that takes today's reward. */
export const SignIn = ({ banner, sky, children, day, promise }: SignInProps) => (
  <>
    {sky ? <Sky sky={sky}>{children}</Sky> : <Top banner={banner} />}
    <Column grow={!sky} justify="center" gap={24} margin={sky ? [12, 0, 0, 0] : undefined}>
      <Row wrap width={WIDTH} gap={12} justify="center">
        {[1, 2, 3, 4, 5, 6].map(() => (
          <Day day={day} />
        ))}
        <Day day={day} promise={promise} isLast />
      </Row>
      <Stack width={WIDTH} height={92}>
        <PrimaryButton name="btnGetReward" text="get" onClick="onBtnGetRewardClick" />
        <GreyButton name="btnGetRewardGray" text="get" onClick="onBtnGetRewardGrayClick" hidden />
        <Row name="objGetAllRewardSucc" gap={12} hidden>
          <Image image="ui_stamp_done" size={72} />
          <Label text="activity_allClaimed" size={28} color="good" bold />
        </Row>
      </Stack>
    </Column>
  </>
);

// ---- Tasks, gift packs, the market

interface ListProps extends PageProps {
  /** In a `live` dialog, which ends with the last row. */
  fits?: boolean;
}

/** A list takes the room that its page leaves, or no more than its rows need. */
const room = (fits = false) => (fits ? { fits, height: 876 } : { grow: true });

interface TasksProps extends ListProps {
  /** Class of the tasks, where they are of the activity's own kind. */
  task?: string;
}

export const Tasks = ({ banner, fits, task = 'UIActivityTaskItem' }: TasksProps) => (
  <>
    <Top banner={banner} />
    <Items name="UIItemsEx" row={<TaskRow view={task} width={WIDTH} />} gap={12} {...room(fits)} scrolls samples={5} />
  </>
);

interface PackProps {
  /** A word says that it is bought, and no red dot that it is free. */
  isPlain?: boolean;
  /** Class of what it holds, where that is of the activity's own kind. */
  item?: string;
  /** Lies on its button. */
  sign?: Children;
}

/** A gift pack of a list (`UIActivityShopItem`). */
export const PackRow = ({ isPlain, item = 'UIRewardItemEx2', sign, ...props }: BoxProps & PackProps) => (
  <Card view="UIActivityShopItem" width={WIDTH} height={188} {...props}>
    <Column grow gap={8} align="start">
      <Label name="labTitle" sample="庆典礼包" size={28} bold align="left" width={440} />
      <Items
        name="UIItemsEx"
        row={<RewardSlot size={96} view={item} />}
        direction="row"
        gap={8}
        width={440}
        height={96}
        scrolls
        samples={4}
      />
    </Column>
    <Column width={160} gap={8}>
      <Label name="lablimit" sample="限购：0/1" size={22} color="soft" width={160} align="center" />
      <Stack width={160} height={80}>
        <GreenButton small name="btnBuy" label="btnBuylab" sample="128元" width={160} onClick="onBtnBuyClick">
          {sign}
          {!isPlain && <RedDot name="btnBuyRed" />}
        </GreenButton>
        {isPlain ? (
          <Label
            name="objBuySucc"
            text="activity_bought"
            size={28}
            color="good"
            bold
            width={160}
            align="center"
            hidden
          />
        ) : (
          <Image name="objBuySucc" image="ui_stamp_done" size={80} hidden />
        )}
      </Stack>
    </Column>
  </Card>
);

export const Packs = ({ banner, fits, isPlain }: ListProps & PackProps) => (
  <>
    <Top banner={banner} />
    <Items name="UIItemsEx" row={<PackRow isPlain={isPlain} />} gap={12} {...room(fits)} scrolls samples={5} />
  </>
);

/** Goods of a shop for what the player holds (`UIActivityShopGoodsItem`). */
export const ShopGoods = () => (
  <GoodsTile view="UIActivityShopGoodsItem" onClick="onBtnClick">
    <Tag name="obj_doubleZhe" text="UIShop_double" top={48} left={-4} hidden />
  </GoodsTile>
);

/** Goods for a currency that only this activity has. `sample`: what may stand on the label of the time. */
export const Goods = ({ item, ...top }: PageProps & { item: number; sample?: string }) => (
  <>
    <Top {...top} />
    <Row justify="center">
      <Resource item={item} />
    </Row>
    <Items name="UIItemsEx" row={<ShopGoods />} direction="row" wrap gap={12} width={WIDTH} grow scrolls samples={6} />
  </>
);

export const Market = ({ banner }: PageProps) => (
  <>
    <Top banner={banner} />
    <Row justify="center">
      <Resource item={EMValueItemId.Diamond} />
    </Row>
    <Items
      name="UIItemsEx"
      row={
        <GoodsTile view="UIActivityBlackMallItem" onClick="onBtnClick">
          <Tag name="objZhe" label="labZhe" sample="5折" top={48} left={-4} />
        </GoodsTile>
      }
      direction="row"
      wrap
      gap={12}
      width={WIDTH}
      grow
      scrolls
      samples={6}
    />
    <Row justify="center" gap={12}>
      <Cost name="btnUpdateUICostIdNum" live />
      <PrimaryButton name="btnUpdate" text="activity_refresh" onClick="onBtUpdateClick" />
    </Row>
  </>
);

// ---- Gift packs that open with a level

/** Between the levels of two packs. */
const WAY = 124;

/** A gift pack of a ladder of levels (`UIActivityShopCheckItem`): the level, and the way to the next one, at its left. */
export const LevelPackRow = (props: BoxProps) => (
  <Row view="UIActivityShopCheckItem" width={WIDTH} height={164} gap={12} {...props}>
    <Stack width={132} height={164}>
      <Stack name="obj_slider" width={16} height={WAY} y={-88}>
        <Fill name="slider_max" color="soft" width={16} height={WAY} />
        <Fill name="slider" color="#ffb92e" width={16} height={WAY} top={0} anchor={[0.5, 1]} />
      </Stack>
      <Stack name="obj_open" image="ui_badge_gold" width={132} height={52}>
        <Outlined name="lab_openValue" sample="等级10" size={24} width={116} align="center" />
      </Stack>
      <Stack name="obj_closed" image="ui_badge_grey" width={132} height={52} hidden>
        <Outlined name="lab_closedValue" sample="等级10" size={24} width={116} align="center" />
      </Stack>
    </Stack>
    <Card grow height={152}>
      <Column grow gap={4} align="start" live>
        <Items
          name="UIItemsEx"
          row={<RewardSlot size={88} />}
          direction="row"
          gap={8}
          width={320}
          height={88}
          scrolls
          samples={3}
        />
        <Label name="lab_limit" sample="限购：0/1" size={22} color="soft" width={200} align="left" />
      </Column>
      <Stack width={156} height={80}>
        <GreenButton small name="obj_canBuy" label="lab" sample="128元" width={156} onClick="onBtnBuyClick" />
        <GreyButton small name="obj_noCanBuy" text="notYet" width={156} disabled grayWhenDisabled={false} hidden />
        <Image name="obj_buySucc" image="ui_stamp_done" size={80} hidden />
      </Stack>
    </Card>
  </Row>
);

// ---- The page with four tabs

interface ActivityTabsProps extends TitleProps {
  view: string;
  /** Keys of their names, and their pictures: signing in, tasks, gift packs, market. */
  tabs: readonly [text: string, icon: string][];
  /** A picture behind all its pages (the `_ground` of a `festivalScene` of tools/art), and what moves on it. */
  ground?: string;
  children?: Children;
}

/** An `ActivityFrame`. */
export const ActivityTabs = ({ view, tabs, ground, children, ...title }: ActivityTabsProps) => {
  const names = ['btn1Sign', 'btn2Task', 'btn3Shop', 'btn4BlackMall'];
  const dots = ['btn1SignRed', 'btn2TaskRed'];
  return (
    <Page
      view={view}
      help="btnHelp"
      onHelp="onBtnHelpClick"
      {...title}
      tabs={tabs.map(([text, icon], index) => (
        <PageTab name={names[index]} text={text} icon={icon} dot={dots[index]} chosen={index === 0} />
      ))}
    >
      {ground && <Image image={ground} fill={PAGE_EDGE} />}
      {children}
    </Page>
  );
};
