import type { BoxProps } from './Box';
import type { LayoutElement } from './element';
import { RewardSlot } from './items';
import { Items } from './List';
import { Heading, Inset } from './marks';

export interface RewardsProps extends Omit<BoxProps, 'children'> {
  /** One reward, with its class; any award unless given. */
  row?: LayoutElement;
  /** Key of another heading. */
  text?: string;
  /** How many have room; more can be moved. */
  samples?: number;
}

/** What there is to win, side by side under a heading. Fill the list `name` (`UIItemsEx`) with the awards. */
export function Rewards({ name, row = <RewardSlot />, text = 'rewards', samples = 5, ...props }: RewardsProps) {
  return (
    <Inset self="stretch" align="center" gap={8} padding={12} {...props}>
      <Heading text={text} />
      <Items
        name={name}
        row={row}
        direction="row"
        gap={12}
        scrolls
        self="stretch"
        height={row.flex.height as number}
        samples={samples}
      />
    </Inset>
  );
}
