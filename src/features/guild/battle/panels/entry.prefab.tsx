import {
  BlueButton,
  Column,
  CountdownBar,
  Fill,
  Heading,
  Image,
  Inset,
  Label,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  Row,
  Stack,
  TileButton,
} from '../../../../ui/kit';

/** Says why there is nothing to do now. */
const Plaque = ({ name, text, color = 'grey' }: { name: string; text: string; color?: 'grey' | 'green' | 'blue' }) => (
  <Stack name={name} image={`ui_badge_${color}`} width={420} height={76} hidden>
    <Outlined text={text} size={30} />
  </Stack>
);

/** A number of the last battle, with what it counts. */
const Count = ({ text, name, sample }: { text: string; name: string; sample: string }) => (
  <Column gap={4} width={150}>
    <Label text={text} size={24} color="soft" />
    <Label name={name} sample={sample} size={36} color="title" bold />
  </Column>
);

const dot = (checkKey: string) => ({ RgRedPoint: { checkKey } });

export default prefab(
  'prefabs/panels/UIGuildBattleEnterTips',
  <Page
    view="UIGuildBattleEnterTips"
    title="UIGuildBattleEnterTips_title"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    gap={24}
  >
    <Stack width={686} height={360} grow self="center">
      <Mask shape="rounded" radius={26} fill>
        <Fill color="#f7b267" fill />
        <Image image="gvg_canyon_sky" x={0} bottom={300} />
        <Image image="gvg_canyon_entry" x={0} bottom={0} />
      </Mask>
      <Image name="gblvIcon" image="gvg_grade1" size={176} x={0} bottom={120} />
      <Stack name="effectNode" size={2} scale={176 / 128} x={0} bottom={207} />
      <Column gap={0} x={0} bottom={12}>
        <Outlined name="gbName" sample="晨曦骑士团" size={34} width={320} align="center" />
        <Row gap={8}>
          <Image image="icon_rank" size={36} />
          <Outlined name="gbScore" sample="1280" size={30} color="gold" />
        </Row>
      </Column>
      <Stack image="ui_badge_purple" height={48} padding={[0, 16]} left={20} top={44}>
        <Outlined name="labCurSeason" sample="第3赛季" size={24} />
      </Stack>
      <Stack image="ui_badge_blue" height={48} padding={[0, 16]} right={20} top={44}>
        <Outlined name="labSurplus" sample={['还有12个战斗日', '12 more battle days']} size={24} />
      </Stack>
    </Stack>

    <Row gap={48} justify="center">
      <TileButton icon="gvg_chest" text="rewardPreview" onClick="onBtnRewardPreviewClick" width={150} />
      <TileButton icon="gvg_ranking" text="UIGuildBattleEnterTips_pm" onClick="onBtnRankClick" width={150} />
      <TileButton
        icon="gvg_season"
        text="UIGuildBattleSeasonAward_title"
        onClick="onBtnSeasonAwardClick"
        width={150}
        dot="seasonRed"
      />
    </Row>

    <Inset align="center" gap={16}>
      <Heading text="UIGuildBattleEnterTips_sczd" />
      <Stack width={600} height={104}>
        <Row name="lastContent" fill gap={16} justify="between">
          <Image image="gvg_swords" size={88} />
          <Count text="UIGuildBattleEnterTips_rank" name="lastRank" sample="1" />
          <Count text="UIGuildBattleEnterTips_jf" name="lastScore" sample="12800" />
          <BlueButton small text="UIGuildBattleEnterTips_info" onClick="onBtnLastInfoClick" width={168} />
        </Row>
        <Label name="none" text="UIGuildBattleEnterTips_empty" size={26} color="soft" hidden />
      </Stack>
    </Inset>

    <Stack height={320}>
      <Column gap={24} live>
        <CountdownBar name="labTime" sample="奖励领取剩余 00:12:05" />
        <Row name="needs" gap={16} height={80} live hidden>
          <Label
            name="labNeed"
            sample={['需要骑士团赛积分 0/100', 'Race score needed: 0/100']}
            size={26}
            color="bad"
            bold
          />
          <BlueButton small name="btnRace" text="UIGuildRaid_race" onClick="onBtnRaceClick" width={200} />
        </Row>
        <Stack width={440} height={100}>
          <PrimaryButton
            name="btnSignUp"
            text="UIGuildBattleEnterTips_signup"
            onClick="onBtnSignUpClick"
            width={340}
            hidden
            add={dot('GuildBattleSignUp')}
          />
          <PrimaryButton
            name="btnEnter"
            text="UIGuildBattleEnterTips_enter"
            onClick="onBtnEnterClick"
            width={340}
            add={dot('GuildBattleIng')}
          />
          <PrimaryButton
            name="btnGetReward"
            text="UIGuildBattleEnterTips_award"
            onClick="onBtnGetRewardClick"
            width={340}
            hidden
            add={dot('GuildBattleJoinAward')}
          />
          <Plaque name="btnSignUpSucc" text="UIGuildBattleEnterTips_signuped" color="green" />
          <Plaque name="btnGetMap" text="UIGuildBattleEnterTips_getMap" color="blue" />
          <Plaque name="btnNotSignUp" text="UIGuildBattleEnterTips_unsignup" />
          <Plaque name="btnExit" text="UIGuildBattleEnterTips_exit" />
          <Plaque name="btnActEnd" text="UIGuildBattleEnterTips_error" />
          <Plaque name="btnWait" text="UIGuildBattleEnterTips_none" />
        </Stack>
      </Column>
    </Stack>
  </Page>,
);
