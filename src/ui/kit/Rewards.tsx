import { type BoxProps, Column, Image, Row, Stack } from './Box';
import { BlueButton, GreenButton, GreyButton } from './buttons';
import type { LayoutElement } from './element';
import { RewardSlot } from './items';
import { Label } from './Label';
import { Items } from './List';
import { Card, Heading, Inset } from './marks';
import { ProgressBar } from './ProgressBar';

export interface RewardsProps extends Omit<BoxProps, 'children'> {
  /** One reward, with its class; any award unless given. */
  row?: LayoutElement;
  /** Key of another heading. */
  text?: string;
  /** How many there can be; five have room. */
  samples?: number;
}

/** What there is to win, side by side under a heading. Fill the list `name` (`UIItemsEx`) with the awards. */
export function Rewards({ name, row = <RewardSlot />, text = 'rewards', samples = 5, ...props }: RewardsProps) {
  return (
    <Inset self="stretch" align="center" gap={8} padding={12} {...props}>
      <Heading text={text} />
      <Items name={name} row={row} direction="row" gap={12} height={row.flex.height as number} samples={samples} />
    </Inset>
  );
}

export interface ClaimProps extends Omit<BoxProps, 'children'> {
  /** Handler of the button. */
  onClick?: string;
  /** Key of its word. */
  text?: string;
  /** What can be done as long as there is nothing to take: its word, or what it shows, and its handler. */
  meanwhile?: string | LayoutElement;
  onMeanwhile?: string;
}

/**
 * The end of a row with a reward: the button that takes it, a grey one before, a stamp afterwards. The row has
 * `...claimParts` among its widgets, and `showClaim` shows what fits.
 */
export function Claim({
  onClick = 'onBtnGetRewardClick',
  text = 'get',
  meanwhile,
  onMeanwhile,
  width = 140,
  ...props
}: ClaimProps) {
  return (
    <Stack width={width} height={80} {...props}>
      <GreenButton small width={width} name="btnGetReward" text={text} onClick={onClick} />
      {meanwhile ? (
        <BlueButton
          small
          width={width}
          name="btnGetRewardGray"
          {...(typeof meanwhile === 'string' ? { text: meanwhile } : { literal: '', children: meanwhile })}
          onClick={onMeanwhile}
          hidden
        />
      ) : (
        <GreyButton
          small
          width={width}
          name="btnGetRewardGray"
          text="notYet"
          disabled
          grayWhenDisabled={false}
          hidden
        />
      )}
      <Image name="objGetRewardSucc" image="ui_stamp_done" size={80} hidden />
    </Stack>
  );
}

export interface TaskRowProps extends BoxProps, Pick<ClaimProps, 'onClick' | 'meanwhile' | 'onMeanwhile'> {
  /** What it may be called. */
  sample?: string;
}

/** Something to do: what it is (`labTitle`), how far it is (`slider`, `labSlider`), what it brings (`UIItemsEx`), and the `Claim`. */
export function TaskRow({
  children,
  onClick,
  meanwhile,
  onMeanwhile,
  sample = '开启宝箱 20 次',
  ...props
}: TaskRowProps) {
  return (
    <Card height={176} {...props}>
      <Column grow gap={8} align="stretch">
        <Label name="labTitle" sample={sample} size={28} bold align="left" />
        <Row gap={16}>
          <Items name="UIItemsEx" row={<RewardSlot size={96} />} wrap width={304} gap={8} samples={3} />
          <ProgressBar name="slider" label="labSlider" sample="17/20" progress={0.85} grow self="center" />
        </Row>
        {children}
      </Column>
      <Claim {...{ onClick, meanwhile, onMeanwhile }} />
    </Card>
  );
}
