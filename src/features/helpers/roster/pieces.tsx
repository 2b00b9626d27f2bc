import {
  Box,
  type BoxProps,
  Button,
  Column,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  RichText,
  Row,
  Stack,
  VirtualList,
} from '../../../ui/kit';
import { Figure } from '../../profile/figure';

/** Face in a frame; the picture is a `UIPlayerIcon`. */
const Face = ({ name, size }: { name: string; size: number }) => (
  <Stack size={size}>
    <Image image="ui_head_frame" fill />
    <Image name={name} view="UIPlayerIcon" image="icon_defaultavatar" size={size - 18} />
  </Stack>
);

/** Who a helper is (`UIHelperPlayerIconNameLevelItem`): `updateItem(game, helper)`. Names longer than `limit` are cut. */
export const HelperFace = ({ name = 'UIHelperPlayerIconItem', limit = 8, ...props }: BoxProps & { limit?: number }) => (
  <Row name={name} view="UIHelperPlayerIconNameLevelItem" props={{ player_name_limit: limit }} gap={16} {...props}>
    <Face name="player_icon" size={92} />
    <Column gap={4} align="start">
      <Label name="lab_playername" sample="风起长林" size={30} color="title" bold width={250} align="left" />
      <Row gap={4}>
        <Label literal="Lv." size={26} color="soft" bold />
        <Label name="lab_helperlevel" sample="12" size={26} color="soft" bold width={60} align="left" />
      </Row>
    </Column>
  </Row>
);

/** Width and height of a standing helper. */
export const FIGURE = { width: 132, height: 176 };

/** A helper as he stands there, or an empty place (`UIHelperFigureItem`): `updateItem(game, { gdAcctAideWorker })`. */
export const HelperFigure = ({ name = 'UIHelperFigureItem', ...props }: BoxProps) => (
  <Stack name={name} view="UIHelperFigureItem" {...FIGURE} {...props}>
    <Stack name="box_leisure" fill hidden>
      <Image image="ui_slot" fill opacity={170} />
      <Image image="helper_free" width={84} height={92} y={4} />
    </Stack>
    <Stack name="box_helper" fill>
      <Image name="box_barringSp" image="helper_ground" fill hidden />
      <Image image="ui_shadow" width={92} height={24} bottom={34} />
      <Figure name="helperFigureIcon" view="HelperFigureIcon" size={2} bottom={44} />
      <Stack image="ui_label_plate" width={132} height={36} bottom={2}>
        <Outlined name="lab_playerName" sample="风起长.." size={22} left={42} right={6} align="center" />
      </Stack>
      <Stack image="ui_badge_purple" width={46} height={40} bottom={0} left={-4}>
        <Outlined name="lab_helperlevel" sample="12" size={22} width={34} align="center" />
      </Stack>
    </Stack>
    <Button name="btn_clickPlayer" fill onClick="onBtnClickPlayerClick" />
  </Stack>
);

const ATTRIBUTE = 44;

const attribute = (width: number) => (
  <Row view="UIHelperAttributeItem" width={width} height={ATTRIBUTE} padding={[0, 8]} gap={4}>
    <Label name="labProName" sample="机敏：" size={24} color="soft" grow align="left" />
    <Label name="labProValue" sample="48" size={26} bold width={48} align="right" />
  </Row>
);

const SKILL = '<color=#0058CE>【割草好手】</color><color=#732A00>：坐骑探索获得的粮草增加10%</color>';

const skill = (width: number) => (
  <Column view="UIHelperInfoSkillItem" width={width} live align="start">
    <RichText name="richText" sample={SKILL} size={24} width={width} align="left" />
  </Column>
);

interface InfoProps extends BoxProps {
  width: number;
  /** Height of the skills, or the most that they take in a panel that is `live`; without it they get what room is left. */
  skills?: number;
  /** Skills that help where somebody is wanted come first. */
  sorts?: boolean;
}

/** All about a helper (`UIHelperInfo`): `updateItem(game, helper)`. */
export const HelperInfo = ({ width, skills, sorts = false, live, ...props }: InfoProps) => (
  <Column
    name="UIHelperInfo"
    view="UIHelperInfo"
    props={{ needSortBuShuShengXiaoSkill: sorts }}
    gap={12}
    {...{ width, live }}
    {...props}
  >
    <HelperFace width={width} />
    <Inset width={width} padding={[8, 12]}>
      <Items
        name="pro"
        row={attribute((width - 24) / 2)}
        wrap
        gap={0}
        width={width - 24}
        height={2 * ATTRIBUTE}
        samples={4}
      />
    </Inset>
    <Image name="obj_skillLine" image="ui_line" width={width - 48} height={4} />
    <Items
      name="skill"
      row={skill(width - 16)}
      gap={8}
      scrolls
      fits={live}
      width={width}
      height={skills}
      grow={!skills}
      samples={3}
    />
  </Column>
);

const CARD = { width: 122, height: 158 };
const GAP = 12;

const card = (
  <Stack view="UIHelperItemEx" {...CARD}>
    <Stack name="obj_null" fill hidden>
      <Image image="ui_slot" fill opacity={150} />
      <Button name="obj_null_add" fill onClick="onWx" hidden>
        <Image image="ui_plus" size={56} />
      </Button>
    </Stack>
    <Stack name="script" view="UIHelperItem" fill>
      <Button image="ui_card" fill onClick="onBtnClick">
        <Box top={8} x={0}>
          <Face name="face" size={98} />
        </Box>
        <Outlined name="labLevel" sample="Lv.12" size={22} top={10} left={14} />
        <Stack name="objState" image="ui_label_plate" width={114} height={36} top={72} hidden>
          <Outlined name="labState" sample={['调查中', 'Exploring']} size={22} width={106} align="center" />
        </Stack>
        <Label name="labName" sample="风起长林" size={22} bold bottom={12} width={110} align="center" />
        <Image name="mask" image="ui_card_off" fill opacity={150} hidden />
        <Image name="objSelect" image="ui_slot_on" fill hidden />
        <Image name="objPlanned" image="ui_check" size={44} top={-4} right={-4} hidden />
      </Button>
    </Stack>
  </Stack>
);

/** The player's helpers, five in a line, to pick one (`UIHelperItemList`): `updateItem(game, { tytpe, callback })`. */
export const HelperList = (props: BoxProps) => (
  <Column name="UIHelperItemList" view="UIHelperItemList" width={5 * CARD.width + 4 * GAP} {...props}>
    <VirtualList name="UIItemsEx" row={card} wrap gap={GAP} grow self="stretch" samples={10} />
  </Column>
);
