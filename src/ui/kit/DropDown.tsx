import { Box, type BoxProps, Image, Stack } from './Box';
import { Button } from './Button';
import { Label, Outlined } from './Label';
import { Items } from './List';

/** Reaches beyond every screen. */
const EVERYWHERE = 4000;
const ROW_HEIGHT = 72;

export interface DropDownProps extends BoxProps {
  width?: number;
  /** More rows than this are scrolled; half a one shows that there are more. */
  rows?: number;
  /** Class of the rows. */
  rowView?: string;
}

/**
 * A list that drops down from its place to pick an entry (`UIPopList`), hidden until the code opens it.
 * It then lies over the whole panel, and a tap beside it closes it.
 */
export function DropDown({ width = 240, rows = 6.5, rowView = 'UIPopListItem', ...props }: DropDownProps) {
  const caption = { sample: '攻击', size: 28, left: 12, right: 12 } as const;
  const row = (
    <Stack view={rowView} width={width - 16} height={ROW_HEIGHT}>
      <Button name="btn" fill />
      <Stack name="objCommmon" fill>
        <Label name="labCommmon" {...caption} align="center" color="cream" />
      </Stack>
      <Stack name="objSelect" image="ui_tab_pill_on" fill={[2, 0]} hidden>
        <Outlined name="labSelect" {...caption} outline="outlineGold" />
      </Stack>
    </Stack>
  );
  return (
    <Box hidden width={width} height={0} {...props} view="UIPopList">
      <Button name="btnMask" width={EVERYWHERE} height={EVERYWHERE} x={0} y={0} />
      <Box name="panel" image="ui_tips" live width={width} padding={8} top={0} anchor={[0.5, 1]} blocks>
        <Items
          name="UIItemsEx"
          row={row}
          width={width - 16}
          height={rows * ROW_HEIGHT}
          scrolls
          fits
          samples={Math.floor(rows)}
        />
      </Box>
    </Box>
  );
}

/** A button with the chosen one of a few values, which drops down a list of them (`UIPopListCtr`). */
export function Choice({ width = 240, rows, sample = '全部', ...props }: DropDownProps & { sample?: string }) {
  return (
    <Stack width={width} height={80} {...props} view="UIPopListCtr">
      <Button name="btnType" image="ui_input" fill>
        <Label name="labBtnType" sample={sample} size={28} left={16} right={56} align="center" />
        <Image name="objArrowDown" image="ui_chevron_down" right={14} />
        <Image name="objArrowUp" image="ui_chevron_up" right={14} hidden />
      </Button>
      <DropDown name="UIPopList" width={width} rows={rows} top={84} />
    </Stack>
  );
}
