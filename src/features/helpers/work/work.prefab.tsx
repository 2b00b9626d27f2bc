import { EMValueItemId } from '../../../items/enums';
import {
  BlueButton,
  Box,
  Button,
  Column,
  Cost,
  Dialog,
  GreyButton,
  Image,
  Input,
  Label,
  Mask,
  Outlined,
  Page,
  PageTab,
  PriceButton,
  PrimaryButton,
  prefab,
  RedButton,
  Resource,
  Row,
  Stack,
  TileButton,
} from '../../../ui/kit';
import { HelperFigure, HelperInfo, HelperList } from '../roster/pieces';

const WIDTH = 686;
const STAGE = 260;
const TOP = 404;

/** The helpers: one of them with all that can be done with him, below him the others. */
const Helpers = () => (
  <Column name="UIHelperManageHelper" view="UIHelperManageHelper" fill gap={12}>
    <Stack width={WIDTH} height={TOP + 12 + 92}>
      <Column name="objHelper" fill gap={12}>
        <Row gap={16} height={TOP}>
          <Stack width={STAGE} height={TOP}>
            <Mask shape="rounded" radius={24} fill>
              <Image image="helper_lodge" width={607} height={405} x={0} y={0} />
            </Mask>
            <HelperFigure scale={1.6} bottom={70} />
            <Box name="effect" size={2} y={-20} />
          </Stack>
          <HelperInfo width={WIDTH - STAGE - 16} height={TOP} />
        </Row>
        <Row gap={8} height={92} live>
          <RedButton name="btn_jiegu" text="Helper_jieGu" width={138} onClick="onBtnJieGu" />
          <BlueButton name="btn_bangding" text="UIHelperManage_bind" width={220} onClick="onBtnBangDing" hidden />
          <Button
            name="btn_jiebang"
            image="ui_btn_blue"
            direction="row"
            justify="center"
            gap={4}
            width={252}
            height={92}
            padding={[0, 16, 8, 16]}
            onClick="onBtnJieBang"
          >
            <Outlined text="Helper_jieBang" size={30} outline="outlineBlue" align="center" />
            <Cost name="btn_jiebang_UICostIdNum" sampleIcon="item_keepsake" sample="30" />
          </Button>
          <PriceButton
            name="btn_levelup"
            text="levelUp"
            cost="btn_levelup_UICostIdNum"
            sampleIcon="item_keepsake"
            sample="150"
            width={280}
            onClick="onBtnLevelUp"
          />
        </Row>
      </Column>
      <Column name="objNobody" fill justify="center" gap={16} hidden>
        <Image image="helper_free" />
        <Label text="UIHelperManage_nobody" size={28} color="soft" width={600} align="center" />
      </Column>
    </Stack>
    <HelperList grow />
  </Column>
);

const Sum = ({ text, name, sample }: { text: string; name: string; sample: string }) => (
  <Row gap={8}>
    <Label text={text} size={26} color="soft" width={200} align="left" />
    <Image image="item_keepsake" size={40} />
    <Label name={name} sample={sample} size={30} bold width={110} align="left" />
  </Row>
);

/** For whom he works, and what he earns. */
const Employment = () => (
  <Stack name="box_haveEmployer" fill hidden>
    <Column fill={[64, 64]} gap={16} justify="center">
      <Row gap={16} width={540}>
        <Stack size={104}>
          <Image image="ui_head_frame" fill />
          <Image name="employerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={84} />
        </Stack>
        <Column grow gap={4} align="start">
          <Label text="UIHelperManageSelf_employer" size={24} color="soft" align="left" />
          <Label name="lab_employerName" sample="风起长林" size={32} color="title" bold width={230} align="left" />
        </Column>
        <BlueButton small name="btn_lookEmployer" text="UIHelperManageSelf_see" onClick="onBtnLookEmployerClick" />
      </Row>
      <Image image="ui_line" width={540} height={4} />
      <Row gap={16} width={540}>
        <Image image="helper_wages" size={92} />
        <Column grow gap={8} align="start">
          <Sum text="UIHelperManageSelf_wage" name="lab_getAwardNum" sample="120" />
          <Sum text="UIHelperManageSelf_daily" name="lab_allGetAwardNum" sample="120" />
        </Column>
      </Row>
      <PrimaryButton name="btn_getAward" text="get" onClick="onBtnGetAwardClick" />
    </Column>
    <Stack name="seal" right={34} bottom={26}>
      <Image image="helper_seal" />
    </Stack>
  </Stack>
);

/** How he finds somebody to work for. */
const Search = () => (
  <Column name="box_noEmployer" fill={[70, 64]} gap={24} justify="center">
    <Label text="UIHelperManageSelf_find" size={34} color="title" bold align="center" />
    <Label text="UIHelperManageSelf_how" size={26} color="soft" width={520} wrap align="center" />
    <Row gap={16}>
      <Input name="input" type="number" maxLength={12} hint="UIHelperManageSelf_number" width={330} />
      <PrimaryButton name="btn_star" text="UIHelperManageSelf_look" width={190} onClick="onBtnStarClick" />
    </Row>
  </Column>
);

/** The player himself: above how he is as a helper, below his contract. */
const Self = () => (
  <Column name="UIHelperManageSelf" view="UIHelperManageSelf" fill gap={24} hidden>
    <Stack width={WIDTH} minHeight={400} grow>
      <Mask shape="rounded" radius={24} fill>
        <Image image="helper_rafters" x={0} bottom={458} />
        <Image image="helper_lodge" x={0} bottom={0} />
      </Mask>
      <Stack name="box_playerData" fill>
        <HelperFigure scale={1.6} bottom={68} />
        <Column right={20} top={28} gap={16}>
          <TileButton
            name="btn_playerDara"
            icon="helper_card"
            text="UIHelperManageSelf_details"
            onClick="onBtnPlayerDaraClick"
          />
        </Column>
        <Column left={20} top={28} gap={4}>
          <TileButton name="btn_reset" icon="helper_start" text="UIHelperManageSelf_reset" onClick="onBtnResetClick" />
          <Cost name="UICostIdNumReset" sampleIcon="icon_diamond" sample="100" />
        </Column>
      </Stack>
    </Stack>
    <Stack width={WIDTH} height={500}>
      <Image image="helper_contract" />
      <Search />
      <Employment />
    </Stack>
  </Column>
);

export default [
  prefab(
    'prefabs/panels/UIHelperManage',
    <Page
      view="UIHelperManage"
      title="Helper_guanLi"
      close="btn_closed"
      resources={<Resource name="money1" item={EMValueItemId.AideCoin} />}
      tabs={
        <>
          <PageTab name="tab_1" icon="helper_team" text="UIHelperManage_helpers" chosen />
          <PageTab name="tab_2" icon="helper_job" text="UIHelperManage_self" dot="tab_2Red" />
        </>
      }
    >
      <Stack grow>
        <Helpers />
        <Self />
      </Stack>
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIHelperInviteEmployerData',
    <Dialog view="UIHelperInviteEmployerData" title="UIHelperInviteEmployerData_title" close="btn_closed" gap={24}>
      <Stack width={626} height={456}>
        <Image image="helper_contract" width={626} height={456} />
        <Column gap={16}>
          <Button name="btn_lookEmployer" size={128} onClick="onBtnLookEmployerClick">
            <Image image="ui_head_frame" fill />
            <Image name="icon" view="UIPlayerIcon" image="icon_defaultavatar" size={104} />
          </Button>
          <Label name="lab_playerName" sample="风起长林" size={34} color="title" bold width={320} align="center" />
          <Row name="objGuild" gap={4} hidden>
            <Label text="UIHelperInviteEmployerData_guild" color="soft" />
            <Label name="lab_guildName" sample="狮心骑士团" bold width={170} align="left" />
          </Row>
          <Label text="UIHelperInviteEmployerData_ask" size={28} width={500} wrap align="center" />
        </Column>
        <Image image="helper_seal" right={44} top={74} opacity={140} />
      </Stack>
      <Row gap={24}>
        <GreyButton name="btn_cancel" text="cancel" onClick="onBtnClosedClick" />
        <PrimaryButton name="btn_adopt" text="UIHelperInviteEmployerData_sign" onClick="onBtnAdoptClick" />
      </Row>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIHelperDelGuZhuConfrim',
    <Dialog
      view="UIHelperDelGuZhuConfrim"
      title="UIHelperDelGuZhuConfrim_title"
      close="btn_closed"
      width={620}
      gap={24}
    >
      <Image image="helper_farewell" />
      <Label text="UIHelperDelGuZhuConfrim_ask" size={28} width={520} wrap align="center" />
      <Row gap={24}>
        <GreyButton name="btn_cancel" text="cancel" onClick="onBtnClosedClick" />
        <RedButton name="btn_comfrin" text="UIHelperDelGuZhuConfrim_leave" onClick="onBtnComfrinClick" />
      </Row>
    </Dialog>,
  ),
];
