import { EMValueItemId } from '../../../items/enums';
import {
  Attribute,
  Badge,
  Button,
  type Children,
  Column,
  Dialog,
  GreyButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  PriceButton,
  PrimaryButton,
  prefab,
  Resource,
  Row,
  Stack,
} from '../../../ui/kit';
import { mountChoice } from '../choice';
import { MountHeader, MountSlot, Stand } from '../pieces';

const CARD = 324;
const INSIDE = CARD - 32;

const tickable = (
  <Stack view="UIMountHeChengAttributeItem" width={INSIDE} height={84}>
    <Button name="btnSelect" image="ui_card" fill direction="row" padding={[0, 16]} gap={8} onClick="onBtnSelectClick">
      <Column name="attribute" view="UIAttributeItem" grow align="start">
        <Label
          name="labProName"
          sample={['暴击伤害:', 'Crit Damage:']}
          size={24}
          color="soft"
          width={200}
          align="left"
        />
        <Label name="labProValue" sample="14.5%" size={28} bold width={200} align="left" />
      </Column>
      <Stack name="objAdd" size={40}>
        <Image image="ui_checkbox" size={40} />
        <Image name="objSelect" image="ui_check" size={36} hidden />
      </Stack>
    </Button>
  </Stack>
);

const Chosen = ({ text }: { text: string }) => (
  <Stack image="ui_label_plate" width={INSIDE} height={56}>
    <Outlined name="objNoChosen" text={text} size={22} width={INSIDE - 24} align="center" />
    <Attribute
      name="chosen"
      view="UIAttributeItem"
      width={INSIDE - 32}
      sampleName={['暴击伤害:', 'Crit Damage:']}
      sampleValue="14.5%"
      hidden
    />
  </Stack>
);

const Card = ({ children, ...props }: { name: string; view: string; children: Children }) => (
  <Stack image="ui_inset" width={CARD} height={600} {...props}>
    {children}
  </Stack>
);

const Mount = ({ text, children }: { text: string; children?: Children }) => (
  <>
    <Row gap={12}>
      <MountSlot size={88}>{children}</MountSlot>
      <Column gap={4} align="start">
        <Outlined name="labName" sample="金鬃狮王" size={26} width={176} align="left" />
        <Label name="labLevel" sample="lv.20" size={24} bold color="soft" width={176} align="left" />
      </Column>
    </Row>
    <Chosen text={text} />
    <Items name="attributes" row={tickable} gap={8} samples={4} width={INSIDE} height={360} />
  </>
);

const markedAttribute = (view: string, marks: Children) => (
  <Row view={view} width={500} height={48} gap={12}>
    <Attribute
      name="attribute"
      width={330}
      self="center"
      sampleName={['暴击伤害:', 'Crit Damage:']}
      sampleValue="14.5%"
    />
    <Stack width={150} height={44}>
      {marks}
    </Stack>
  </Row>
);

export default [
  prefab(
    'prefabs/panels/UIMountHeCheng',
    <Dialog
      view="UIMountHeCheng"
      title="UIMountHeCheng_title"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      width={712}
      gap={16}
      padding={[64, 24, 32, 24]}
    >
      <Resource name="money" item={EMValueItemId.MountCombineTicket} />
      <Row gap={16} align="start">
        <Column gap={8}>
          <Label text="UIMountHeCheng_keeps" size={28} bold color="title" />
          <Card name="left" view="UIMountHeChengLeftItem">
            <Column fill={16} gap={12}>
              <Mount text="UIMountHeCheng_old" />
            </Column>
          </Card>
        </Column>
        <Column gap={8}>
          <Label text="UIMountHeCheng_gives" size={28} bold color="title" />
          <Stack>
            <Card name="right" view="UIMountHeChengRightItem">
              <Column name="objHave" fill={16} gap={12}>
                <Mount text="UIMountHeCheng_new" />
              </Column>
              <Column name="objNoHave" fill={16} gap={16} justify="center" hidden>
                <Image image="ui_slot_plus" size={124} />
                <Label text="UIMountHeCheng_choose" size={28} bold color="soft" width={INSIDE} align="center" />
              </Column>
            </Card>
            <Button name="btnFirst" fill onClick="onBtnAddClick" />
            <Button name="btnAdd" width={CARD} height={116} top={0} onClick="onBtnAddClick" />
          </Stack>
        </Column>
      </Row>
      <Stack height={36} width={640}>
        <Label name="objDescs" text="UIMountHeCheng_goes" size={24} color="bad" width={640} align="center" hidden />
      </Stack>
      <PriceButton
        name="btnHeCheng"
        text="UIMount_combine"
        cost="cost"
        sampleIcon="item_mountTicket"
        sample="10"
        onClick="onBtnHeChengClick"
      />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIMountHeChengSelect',
    <Dialog view="UIMountHeChengSelect" title="UIMountHeChengSelect_title" width={660} gap={24} live>
      <Items
        name="mounts"
        row={mountChoice('UIMountHeChengSelectMountItem')}
        wrap
        scrolls
        gap={16}
        fits
        samples={8}
        width={4 * 124 + 3 * 16}
        height={410}
      />
      <Inset width={560} height={380} padding={16} align="center">
        <Items
          name="attributes"
          row={markedAttribute(
            'UIMountHeChengSelectAttributeItem',
            <Badge name="objIsHeCheng" text="UIMountHeChengSelect_base" color="grey" width={140} hidden />,
          )}
          empty={<Label text="UIMountHeChengSelect_none" size={26} color="soft" width={490} align="center" wrap />}
          samples={7}
          width={500}
          height={340}
        />
      </Inset>
      <PrimaryButton name="btnConfirm" text="comfirml" onClick="onBtnConfirmClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIMountHeChengConfrim',
    <Dialog view="UIMountHeChengConfrim" title="UIMountHeChengConfrim_title" width={620}>
      <Stand name="stand" size={240} />
      <MountHeader width={300} />
      <Label text="UIMountHeChengConfrim_after" size={26} bold color="title" />
      <Inset width={540} padding={16} align="center">
        <Items
          name="attributes"
          row={markedAttribute(
            'UIMountHeChengConfrimAttributeItem',
            <Row gap={8}>
              <Badge name="objIsNew" text="UIMountHeChengConfrim_new" color="red" hidden />
              <Image name="objIsHeCheng" image="ui_lock" size={40} hidden />
            </Row>,
          )}
          samples={4}
          width={500}
          height={200}
        />
      </Inset>
      <Row gap={24}>
        <GreyButton name="btnCancel" text="cancel" onClick="onBtnClosedClick" />
        <PrimaryButton name="btnConfirm" text="comfirml" onClick="onBtnConfirmClick" />
      </Row>
    </Dialog>,
  ),
];
