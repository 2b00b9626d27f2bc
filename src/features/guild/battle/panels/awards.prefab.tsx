import {
  Box,
  Claim,
  Column,
  Dialog,
  Empty,
  GreenButton,
  Heading,
  Image,
  ItemSlot,
  Items,
  Label,
  List,
  Outlined,
  Place,
  PrimaryButton,
  prefab,
  RewardSlot,
  Row,
  Stack,
} from '../../../../ui/kit';
import { INSIDE, Ridge, Slab } from './pieces';

// ---- What battles bring

const placeAward = (
  <Column view="UIGuildBattleAwardPreviewAwardItem" width={94} height={124} gap={4}>
    <Label name="labRank" sample="第1名" size={22} color="soft" width={94} align="center" />
    <ItemSlot name="itemIconEx" size={88} sampleCount="x360" />
  </Column>
);

const grade = (
  <Slab view="UIGuildBattleAwardPreviewItem" height={164} gap={12}>
    <Column width={186} gap={0}>
      <Image name="spLvIcon" image="gvg_grade5" size={84} />
      <Label name="labName" sample="王者骑士团" size={24} bold width={186} align="center" />
      <Label name="labScore" sample="所需积分2000" size={22} color="soft" width={186} align="center" />
    </Column>
    <Items name="rewardItems" row={placeAward} direction="row" gap={4} samples={4} grow />
  </Slab>
);

const preview = prefab(
  'prefabs/panels/UIGuildBattleAwardPreview',
  <Dialog view="UIGuildBattleAwardPreview" title="UIGuildBattleAwardPreview_title" height={1150} gap={8}>
    <Label text="UIGuildBattleAwardPreview_tips1" size={26} width={INSIDE} align="center" />
    <Label text="UIGuildBattleAwardPreview_tips2" size={24} color="soft" width={INSIDE} align="center" wrap />
    <Row width={INSIDE} padding={[0, 16]} gap={12} justify="start">
      <Label text="UIGuildBattleEnterTips_rank" size={24} color="soft" width={186} align="center" />
      <Label text="UIGuildBattleAwardPreview_award" size={24} color="soft" width={390} align="center" />
    </Row>
    <Items name="UIItemsEx" row={grade} gap={12} scrolls grow width={INSIDE} samples={5} />
  </Dialog>,
);

// ---- What a battle has brought

const award = prefab(
  'prefabs/panels/UIGuildBattleAward',
  <Dialog view="UIGuildBattleAward" title="UIGuildBattleAward_title" gap={16}>
    <Ridge>
      <Stack name="gradeNode" size={140} x={0} y={8}>
        <Image name="lvIcon" image="gvg_grade3" size={136} />
      </Stack>
      <Image image="gvg_camp1_b" width={72} height={96} left={40} bottom={8} />
      <Image image="gvg_camp2_b" width={72} height={96} left={128} bottom={0} />
      <Image image="gvg_camp3_b" width={72} height={96} right={128} bottom={0} />
      <Image image="gvg_camp4_b" width={72} height={96} right={40} bottom={8} />
    </Ridge>
    <Label name="labPlace" sample="骑士团获得第1名" size={34} color="title" bold width={INSIDE} align="center" />
    <Row gap={48} height={40} live>
      <Row gap={8}>
        <Label text="UIGuildBattleEnterTips_jf" size={26} color="soft" />
        <Label name="labScore" sample="12800" size={30} bold width={110} align="left" />
      </Row>
      <Row name="gradeChange" gap={8} hidden>
        <Label text="UIGuildBattleAward_grade" size={26} color="soft" />
        <Label name="labGrade" sample="+60" size={30} bold width={70} align="left" />
      </Row>
    </Row>
    <Stack image="ui_inset" width={INSIDE} height={160}>
      <Items name="UIItemsEx" row={<RewardSlot />} direction="row" gap={12} samples={1} height={112} />
      <Label name="none" sample="奖励正在结算，请稍候" size={26} color="soft" hidden />
    </Stack>
    <Stack width={280} height={92}>
      <PrimaryButton name="btnSure" text="determine" onClick="onBtnClosedClick" />
      <PrimaryButton name="btnGetReward" text="UIGuildBattleEnterTips_award" onClick="onBtnGetRewardClick" hidden />
    </Stack>
  </Dialog>,
);

// ---- What a season brings

const step = (
  <Column view="GuildBattleJoinStep" image="gvg_slab" width={150} height={254} gap={8} justify="center">
    <Label name="labNeed" sample="参战10场" size={24} bold width={138} align="center" />
    <ItemSlot name="itemIconEx" size={96} />
    <Claim />
  </Column>
);

const seasonGrade = (
  <Slab view="UIGuildBattleSeasonAwardItem" height={120}>
    <Image name="lvIcon" image="gvg_grade4" size={88} />
    <Column grow gap={4} align="start">
      <Label name="labName" sample="钻石骑士团" size={28} bold width={226} align="left" />
      <Row gap={4} width={226} height={34} justify="start" live>
        <Image name="nodeLock" image="ui_lock" size={30} />
        <Label name="labNeedScore" sample="所需积分1200" size={22} color="soft" width={190} align="left" />
      </Row>
    </Column>
    <Items name="rewardItems" row={<RewardSlot size={88} />} direction="row" gap={8} samples={2} width={192} />
  </Slab>
);

const season = prefab(
  'prefabs/panels/UIGuildBattleSeasonAward',
  <Dialog view="UIGuildBattleSeasonAward" title="UIGuildBattleSeasonAward_title" height={1180} gap={12}>
    <Heading text="UIGuildBattleSeasonAward_join" />
    <Label name="labJoined" sample="本赛季已参战12场" size={24} color="soft" width={INSIDE} align="center" />
    <Items name="steps" row={step} direction="row" gap={8} samples={4} width={INSIDE} height={254} />
    <Heading text="UIGuildBattleSeasonAward_grades" />
    <Stack width={INSIDE} height={64}>
      <Label
        name="labDemand"
        sample="赛季结束时按骑士团段位领取，需参战3场"
        size={24}
        color="soft"
        width={INSIDE}
        align="center"
      />
      <GreenButton
        small
        name="btnSeasonEnd"
        text="UIGuildBattleEnterTips_award"
        onClick="onBtnSeasonEndClick"
        width={220}
        hidden
      />
    </Stack>
    <Items name="grades" row={seasonGrade} gap={8} scrolls grow width={INSIDE} samples={5} />
  </Dialog>,
);

const Reached = ({ icon, label, text }: { icon: string; label: string; text: string }) => (
  <Column gap={0} width={200}>
    <Image name={icon} image="gvg_grade3" size={104} />
    <Outlined name={label} sample="黄金骑士团" size={26} width={200} align="center" />
    <Outlined text={text} size={22} color="light" />
  </Column>
);

const seasonEnd = prefab(
  'prefabs/panels/UIGuildBattleSeasonAwardEnd',
  <Dialog view="UIGuildBattleSeasonAwardEnd" title="UIGuildBattleSeasonAwardEnd_title" gap={16}>
    <Ridge height={190}>
      <Row gap={24}>
        <Reached icon="iconBefore" label="lablv" text="UIGuildBattleSeasonAwardEnd_before" />
        <Image image="ui_arrow_right" size={44} />
        <Reached icon="iconAfter" label="lablvEnd" text="UIGuildBattleSeasonAwardEnd_after" />
      </Row>
    </Ridge>
    <Heading text="UIGuildBattleSeasonAwardEnd_tips" />
    <Items name="UIItemsEx" row={seasonGrade} gap={8} samples={1} width={INSIDE} height={120} />
    <Stack name="content" width={280} height={100} add={{ ContentSwitch: {} }}>
      <PrimaryButton name="btn_get" text="UIGuildBattleEnterTips_award" onClick="onBtnGetAwardClick" />
      <Image name="btn_getDone" image="ui_stamp_done" size={100} hidden />
    </Stack>
  </Dialog>,
);

// ---- Rankings

const Ranked = ({ children }: { children: ReturnType<typeof Label> }) => (
  <>
    <Place />
    <Image name="lvIcon" image="gvg_grade4" size={72} />
    <Column grow gap={4} align="start">
      <Label name="labName" sample="晨曦骑士团" size={28} bold width={200} align="left" />
      <Label name="labSeverName" sample="12服" size={22} color="soft" width={200} align="left" />
    </Column>
    {children}
  </>
);

const Score = ({ name, sample }: { name: string; sample: string }) => (
  <Label name={name} sample={sample} size={30} color="title" bold width={110} align="center" />
);

const ranked = (
  <Slab view="UIGuildBattleSeasonRankItem" height={100}>
    <Image name="objMe" image="gvg_slab_on" fill hidden />
    <Ranked>
      <Score name="labScore" sample="12800" />
    </Ranked>
  </Slab>
);

const seasonRank = prefab(
  'prefabs/panels/UIGuildBattleSeasonRank',
  <Dialog view="UIGuildBattleSeasonRank" title="UIGuildBattleSeasonRank_title" height={1080} gap={8}>
    <Label text="UIGuildBattleSeasonRank_tips" size={24} color="soft" width={INSIDE} align="center" wrap />
    <Row width={INSIDE} justify="end" padding={[0, 16]}>
      <Label text="UIGuildBattleSeasonRank_tips1" size={24} color="soft" />
    </Row>
    <List
      name="list"
      row={ranked}
      gap={8}
      grow
      width={INSIDE}
      empty={<Empty name="empty" text="UIGuildBattleSeasonRank_empty" hidden />}
    />
    <Box height={4} width={INSIDE} image="ui_line" />
    {{ ...ranked, name: 'own' }}
  </Dialog>,
);

const fought = (
  <Stack view="UIGuildBattleGroundRankItem" width={INSIDE} height={112}>
    <Stack name="groundBgNode" fill add={{ ContentSwitch: {} }}>
      <Image name="normal" image="gvg_slab" fill />
      <Image name="self" image="gvg_slab_on" fill hidden />
    </Stack>
    <Row fill padding={16} gap={12}>
      <Ranked>
        <Row gap={4}>
          <Score name="labzlScore" sample="12800" />
          <Score name="labScore" sample="+60" />
        </Row>
      </Ranked>
    </Row>
  </Stack>
);

const groundRank = prefab(
  'prefabs/panels/UIGuildBattleGroundRank',
  <Dialog view="UIGuildBattleGroundRank" title="UIGuildBattleGroundRank_title" gap={12}>
    <Ridge height={120}>
      <Image image="gvg_swords" size={96} />
    </Ridge>
    <Row width={INSIDE} justify="end" padding={[0, 16]} gap={4}>
      <Label text="UIGuildBattleEnterTips_jf" size={22} color="soft" width={114} align="center" />
      <Label text="UIGuildBattleGroundRank_grade" size={22} color="soft" width={110} align="center" />
    </Row>
    <Items name="list" row={fought} gap={12} samples={4} width={INSIDE} height={484} />
  </Dialog>,
);

export default [preview, award, season, seasonEnd, seasonRank, groundRank];
