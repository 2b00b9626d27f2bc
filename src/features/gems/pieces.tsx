import { EMGemColor } from '../../generated/records';
import {
  Box,
  Button,
  Choice,
  Column,
  IconButton,
  Image,
  Items,
  Label,
  type LayoutElement,
  Outlined,
  Row,
  Stack,
} from '../../ui/kit';

/** A gem as the code draws it; `cell` is the width of one of its cells. */
export const Gem = ({ cell, name = 'gemIcon', fits = true }: { cell: number; name?: string; fits?: boolean }) => (
  <Box
    name={name}
    size={2}
    x={0}
    y={0}
    add={{ GemIcon: { pitchX: cell, pitchY: cell, cellWidth: (cell * 88) / 84, cellHeight: (cell * 96) / 84, fits } }}
  />
);

const colors = [
  [0, 'gem_slot_1'],
  [EMGemColor.Red, 'icon_gemRuleRed'],
  [EMGemColor.Yellow, 'icon_gemRuleYellow'],
  [EMGemColor.Blue, 'icon_gemRuleBlue'],
  [EMGemColor.Green, 'icon_gemRuleGreen'],
] as const;

const GemColor = ({ index, icon }: { index: number; icon: string }) => (
  <Button name="colors" view="UIGemPaneGemColorPopListItem" props={{ index }} size={80} onClick="onBtnClick">
    <Stack name="objCommon" size={64} opacity={150}>
      <Image image={icon} size={40} />
    </Stack>
    <Stack name="objPress" size={76} hidden>
      <Image image="ui_slot_on" fill />
      <Image image={icon} size={46} />
    </Stack>
  </Button>
);

/** The player's gems in pages, three rows of six, with what chooses and sorts them. */
export const GemPages = ({ row, children }: { row: LayoutElement; children?: LayoutElement }) => (
  <>
    <Row width={694} height={80} justify="between">
      <Choice name="UIPopListCtr_Gem" width={200} sample="工匠级" rows={5.5} />
      <Row gap={0}>
        {colors.map(([index, icon]) => (
          <GemColor index={index} icon={icon} />
        ))}
      </Row>
    </Row>
    <Stack width={694} height={340}>
      <Items
        name="gems"
        row={row}
        wrap
        width={694}
        height={340}
        gap={8}
        samples={18}
        empty={
          <Column gap={12}>
            <Image image="ui_empty" />
            <Label text="UIGemstoneShop_kong" size={28} color="soft" />
          </Column>
        }
      />
      {children}
    </Stack>
    <Row height={80} gap={24}>
      <IconButton name="btnLeft" image="ui_arrow_left" size={64} onClick="onBtnGemLeftPageClick" />
      <Stack image="ui_label_plate" width={120} height={48}>
        <Outlined name="labPageGem" sample="10/12" size={28} width={110} align="center" />
      </Stack>
      <IconButton name="btnRight" image="ui_arrow_right" size={64} onClick="onBtnGemRightClick" />
    </Row>
  </>
);
