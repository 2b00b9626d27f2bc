import {
  Column,
  Dialog,
  Heading,
  Image,
  ItemSlot,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  Row,
  Stack,
} from '../../../../ui/kit';
import { INSIDE, Ridge, Slab } from './pieces';

const Level = ({ name }: { name: string }) => (
  <Stack image="ui_badge_purple" height={44} padding={[0, 16]} left={24} top={20}>
    <Outlined name={name} sample="Lv.3" size={24} />
  </Stack>
);

const line = (
  <Slab view="UIGuildBattleResourceItem" height={76} padding={[0, 24]} live>
    <Label name="title" sample={['行动力消耗', 'Who is there']} size={26} color="soft" width={150} align="left" />
    <Label
      name="desc"
      sample={['一名团员驻守，其他团员可以采集周围的资源', 'One member holds it, and everyone can gather around it']}
      size={24}
      width={406}
      align="right"
      wrap
    />
  </Slab>
);

const resource = prefab(
  'prefabs/panels/UIGuildBattleResource',
  <Dialog view="UIGuildBattleResource" titleName="labName" sampleTitle="铁桥" gap={12} live>
    <Ridge height={190}>
      <Image name="icon" sampleImage="gvg_flag" size={170} x={0} y={4} />
      <Level name="labLv" />
    </Ridge>
    <Label name="labDesc" sample="谁占领它，谁就拥有周围的资源。" size={26} width={INSIDE} align="center" wrap />
    <Items name="lines" row={line} gap={8} samples={5} width={INSIDE} />
  </Dialog>,
);

const effect = (
  <Slab view="UIGuildBattleArchUpgardeAfterEffectItem" height={76} padding={[0, 24]}>
    <Label name="effectName" sample="攻击" size={28} bold grow align="left" />
    <Label name="effectBefore" sample="+100%" size={30} bold width={110} align="right" />
    <Image name="arrow" image="ui_chevron_right" size={32} />
    <Label name="effectAfter" sample="+120%" size={30} bold color="good" width={110} align="left" />
  </Slab>
);

const material = (
  <Column view="UIGuildBattleUpgardeGoodsItem" width={140} gap={4}>
    <ItemSlot name="icon" size={100} sampleCount="" />
    <Label name="cnt" sample="1280/80" size={26} bold width={136} align="center" />
  </Column>
);

const upgrade = prefab(
  'prefabs/panels/UIGuildBattleArchitectureUpgrade',
  <Dialog view="UIGuildBattleArchitectureUpgrade" titleName="archName" sampleTitle="伐木场" gap={12}>
    <Ridge height={230}>
      <Image name="archIcon" sampleImage="gvg_flag" size={200} x={0} y={6} />
      <Level name="lv" />
      <Stack name="aniAction" size={2} x={0} y={0} />
    </Ridge>
    <Label name="buildDesCon" sample="锯子不停，木材不断。" size={26} width={INSIDE} align="center" />
    <Heading text="UIGuildBattle_current_level_base" />
    <Label name="effectDesc" sample="战场上所有团员的攻击提高" size={24} color="soft" width={INSIDE} align="center" />
    <Items name="effectList" row={effect} samples={1} width={INSIDE} height={76} />
    <Stack width={INSIDE} height={200}>
      <Column name="titleTwo" fill gap={12}>
        <Heading text="UIGuildBattle_upgarde_goods" />
        <Items name="needsCon" row={material} direction="row" gap={12} samples={4} width={INSIDE} height={140} />
      </Column>
      <Row name="isMax" gap={12} hidden>
        <Image image="gvg_season" size={64} />
        <Label text="UIGuildBattle_full_level_base" size={28} color="title" bold />
      </Row>
    </Stack>
    <Stack width={INSIDE} height={32}>
      <Label
        name="destoryLab"
        sample="骑士团大厅被毁，修好后才能升级"
        size={24}
        color="bad"
        width={INSIDE}
        align="center"
      />
    </Stack>
    <Stack width={240} height={92}>
      <PrimaryButton name="upgardeBtn" text="levelUp" onClick="onClickUpgarde" />
      <PrimaryButton name="closeTBtn" text="determine" onClick="onBtnClosedClick" hidden />
    </Stack>
  </Dialog>,
);

export default [resource, upgrade];
