import { type BoxProps, Column, type ElementProps, Image, Row, Stack } from './Box';
import { Button, type ButtonProps } from './Button';
import { Label, type LabelProps, Outlined } from './Label';
import { Items } from './List';
import { Inset } from './marks';
import { touch } from './theme';

export interface ItemSlotProps extends Omit<ButtonProps, 'sampleImage'> {
  /** Names of its labels, for classes that know them by others. */
  count?: string;
  level?: string;
  /** What a preview shows: quality 1 to 11, a picture, a number, a level. */
  sampleQuality?: number;
  sampleIcon?: string;
  sampleCount?: string;
  sampleLevel?: string;
}

/**
 * An item: the code calls `setData(game, new ItemIconInfoEx(game, itemId, count))` on its `UIItemIconEx`.
 * A tap describes the item, or does what `onClick` says.
 * With `view=""` the parts belong to the view around it: `quality` (the frame), `icon`, `labNum` in `nodeNum`, `labLv`.
 */
export function ItemSlot({
  name,
  view = 'UIItemIconEx',
  size = 112,
  onClick,
  count = 'labNum',
  level = 'labLv',
  sampleQuality = 3,
  sampleIcon = 'icon_diamond',
  sampleCount = 'x36',
  sampleLevel,
  children,
  ...props
}: ItemSlotProps) {
  const fontSize = size < 100 ? 22 : 24;
  const parts = (
    <>
      <Image name="quality" sampleImage={`icon_quality_0${sampleQuality}`} fill />
      <Image name="icon" sampleImage={sampleIcon} size={Math.round(size * 0.7)} />
      <Outlined
        name={level}
        sample={sampleLevel ?? 'Lv.38'}
        size={22}
        align="left"
        top={4}
        left={size < 100 ? 6 : 10}
        right={size < 100 ? 4 : 10}
        hidden={!sampleLevel}
      />
      <Stack name="nodeNum" bottom={4} left={size < 100 ? -4 : 10} right={size < 100 ? 6 : 10}>
        <Outlined name={count} sample={sampleCount} size={fontSize} align="right" self="stretch" />
      </Stack>
      {children}
    </>
  );
  if (!onClick || !view) {
    return (
      <Button name={name} view={view} size={size} onClick={onClick} {...props}>
        {parts}
      </Button>
    );
  }
  // The tap is meant for the view around the slot, so the button isn't the slot itself.
  return (
    <Button size={size} onClick={onClick} {...props}>
      <Stack name={name} view={view} size={size}>
        {parts}
      </Stack>
    </Button>
  );
}

/** A reward as the row of a list (`UIItemsEx`): awards, items with a number, or item ids. */
export function RewardSlot({ size = 112, ...props }: ElementProps & { size?: number }) {
  return (
    <Stack size={size} view="UIRewardItemEx2" {...props}>
      <ItemSlot name="itemIconEx" size={size} />
    </Stack>
  );
}

/** Room for them in every price: one that has fewer in its sample may rise. */
const THREE_DIGITS = 54;

/**
 * A price (`UICostIdNumTemplate`): `setData(game, itemId, need, true)` turns it red while the player holds less. To press,
 * it is a `PriceTag`.
 */
export function Cost({
  view = 'UICostIdNumTemplate',
  label = 'labNeed',
  sampleIcon = 'icon_gold',
  sample = '12800',
  size = 44,
  ...props
}: BoxProps & { label?: string; sampleIcon?: string; sample?: string }) {
  return (
    <Row image="ui_label_plate" height={48} padding={[0, 16, 0, 8]} gap={8} view={view} {...props} size={undefined}>
      <Image name="icon" sampleImage={sampleIcon} size={size} />
      <Outlined name={label} sample={sample} size={26} minWidth={THREE_DIGITS} align="center" />
    </Row>
  );
}

/** The price of goods, as the button that buys them: green, or grey while the player holds too little. */
export const PriceTag = ({
  sampleIcon = 'icon_gold',
  sample = '12800',
  ...props
}: BoxProps & { sampleIcon?: string; sample?: string }) => (
  <Stack image="ui_btn_small_green" height={64} view="UICostIdNumTemplate" props={{ isButton: true }} {...props}>
    <Row gap={8} live x={0} y={4}>
      <Image name="icon" sampleImage={sampleIcon} size={36} />
      <Outlined name="labNeed" sample={sample} size={26} align="center" />
    </Row>
  </Stack>
);

/**
 * What the player holds of a currency. Rewards of `item` fly to it. It shows and describes the item by itself, unless
 * `icon` is given: then the code writes `label`. `inFull` writes 23456, not 2.3万. `plus` names a button to get more.
 */
export function Resource({
  item,
  icon,
  label = 'num',
  sample = '128.4万',
  inFull,
  plus,
  onPlus,
  ...props
}: BoxProps & {
  item?: number;
  icon?: string;
  label?: string;
  sample?: string;
  inFull?: boolean;
  plus?: string;
  onPlus?: string;
}) {
  const goal = item ? { TokenGoal: { itemId: item } } : undefined;
  const parts = (
    <>
      <Image name="icon" image={icon} sampleImage={icon ?? 'icon_gold'} size={56} left={-6} add={goal} />
      <Outlined name={label} sample={sample} size={26} left={50} right={plus ? 36 : 12} align="center" />
    </>
  );
  return (
    <Stack width={176} height={52} {...props}>
      {item && !icon ? (
        <Button image="ui_capsule" fill view="UIHeldItem" props={{ itemId: item, inFull }}>
          {parts}
        </Button>
      ) : (
        <Stack image="ui_capsule" fill>
          {parts}
        </Stack>
      )}
      {plus && (
        <Button name={plus} onClick={onPlus} width={touch.smallest} height={touch.smallest} right={-24}>
          <Image image="ui_plus" size={40} />
        </Button>
      )}
    </Stack>
  );
}

/**
 * A player: golden frame, picture, and a level where `level` names its label. The picture is called `head`, or `face`:
 * then it is a `UIPlayerIcon`, which shows whoever the code says.
 */
export function Avatar({
  size = 112,
  level,
  sampleLevel = '38',
  face,
  ...props
}: ButtonProps & { level?: string; sampleLevel?: string; face?: string }) {
  return (
    <Button size={size} {...props}>
      <Image name="frame" image="ui_head_frame" fill />
      <Image name={face ?? 'head'} view={face && 'UIPlayerIcon'} image="icon_defaultavatar" size={size - 20} />
      {level && (
        <Stack image="ui_badge_purple" height={40} minWidth={56} padding={[0, 12]} bottom={-12}>
          <Outlined name={level} sample={sampleLevel} size={22} />
        </Stack>
      )}
    </Button>
  );
}

/** An attribute (`UIAttributeItem`): its name on the left, its value on the right. */
export function Attribute({
  view = 'UIAttributeItem',
  label = 'labProName',
  value = 'labProValue',
  sampleName = '攻击:',
  sampleValue = '+1280',
  ...props
}: BoxProps & { label?: string; value?: string; sampleName?: LabelProps['sample']; sampleValue?: string }) {
  return (
    <Row gap={16} self="stretch" view={view} {...props}>
      <Label name={label} sample={sampleName} color="soft" grow={3} align="left" />
      <Label name={value} sample={sampleValue} color="text" bold grow={2} align="right" />
    </Row>
  );
}

/** An attribute with a sentence that says what it does. */
export const DescribedAttribute = (props: BoxProps & { width: number }) => (
  <Column view="UIAttributeItem" gap={0} live {...props}>
    <Row gap={16} width={props.width}>
      <Label name="labProName" sample="渔夫:" bold grow={3} align="left" />
      <Label name="labProValue" sample="+12%" color="good" bold grow={2} align="right" />
    </Row>
    <Label name="labProDesc" sample="鱼卖得更贵。" size={24} color="soft" width={props.width} wrap align="left" />
  </Column>
);

export interface AttributesProps extends ElementProps {
  width: number;
  samples?: number;
  /** Key of what it says without any. */
  empty?: string;
  /** False: the dialog has marks of its own for what lies above and below. */
  arrows?: boolean;
  /** Each has a sentence that says what it does; else a tap tells it. */
  described?: boolean;
}

/** All attributes of something, on a ground of their own (`UIItemsEx`); `view` is the class of their rows. */
export const Attributes = ({
  name,
  view = 'UIExplainedAttribute',
  width,
  samples = 4,
  empty,
  arrows = true,
  described,
  ...props
}: AttributesProps) => (
  <Inset width={width} padding={16} {...props}>
    <Items
      name={name}
      row={
        described ? <DescribedAttribute width={width - 40} /> : <Attribute view={view} width={width - 40} height={44} />
      }
      gap={described ? 12 : 4}
      scrolls
      arrows={arrows}
      grow
      self="stretch"
      samples={samples}
      empty={empty ? <Label text={empty} color="soft" align="center" /> : undefined}
    />
  </Inset>
);

/** An attribute as it is and as it will be after the next level (`UIAttributeUpLevelItem`); `children` stand between. */
export function AttributeUp({ children, ...props }: BoxProps) {
  return (
    <Row gap={8} self="stretch" height={40} view="UIAttributeUpLevelItem" {...props}>
      <Label name="lab_proName" sample="攻击" color="soft" grow align="left" />
      {children}
      <Stack width={250} height={40}>
        <Row fill gap={8}>
          <Label name="lab_curlevel_pro" sample="+1280" bold grow align="right" />
          <Image name="arrow" image="ui_chevron_right" size={24} />
          <Label name="lab_nextlevel_pro" sample="+1350" color="good" bold grow align="right" />
        </Row>
        <Label name="lab_curlevel_noNextLevel_pro" sample="+1280" bold fill align="right" hidden />
      </Stack>
    </Row>
  );
}
