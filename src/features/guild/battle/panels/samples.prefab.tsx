import { Dialog, Image, Label, prefab, Row, Stack } from '../../../../ui/kit';
import { Slab } from './pieces';

const Text = ({ name, sample }: { name: string; sample: string }) => (
  <Label name={name} sample={sample} size={28} bold grow align="left" />
);

const Reserves = () => (
  <Slab name="reserves" view="UIGuildBattleArchUpgardeAfterReservesItem" height={80}>
    <Image name="bgNode" image="gvg_slab_on" fill />
    <Text name="goodsName" sample="木材" />
    <Stack name="effectCon" width={260} height={48} add={{ ContentSwitch: {} }}>
      <Row name="noMax" gap={12}>
        <Label name="resReservesBefore" sample="500" size={28} width={100} align="right" />
        <Image image="ui_chevron_right" size={32} />
        <Label name="resReservesAfter" sample="800" size={28} color="good" width={100} align="left" />
      </Row>
      <Stack name="isMax" hidden>
        <Label name="isMaxEffectBefore" sample="800" size={28} width={200} align="right" />
      </Stack>
    </Stack>
  </Slab>
);

export default prefab(
  'prefabs/dev/UIGuildBattleSamples',
  <Dialog view="UIGuildBattleSamples" literalTitle="Canyon" gap={12}>
    <Slab name="goods" view="GuildBattleArchGoodsItem" height={88}>
      <Image name="icon" sampleImage="icon_diamond" size={64} />
      <Text name="cnt" sample="120" />
    </Slab>
    <Slab name="stored" view="GuildBattleArchitectureGoodsItem" height={88}>
      <Image name="goodsIcon" sampleImage="icon_diamond" size={64} />
      <Text name="goodsDesc" sample="石料储量上限" />
      <Label name="cnt" sample="800" size={28} width={120} align="right" />
    </Slab>
    <Slab name="held" view="UIGuildBattleArchitectureUpgradeGoodsItem" height={88}>
      <Image name="icon" sampleImage="icon_diamond" size={64} />
      <Text name="desc" sample="120/500" />
    </Slab>
    <Reserves />
    <Reserves />
    <Slab name="effect" view="GuildBattleArchitectureEffectItem" height={60}>
      <Text name="desc" sample="提升全体成员的力量" />
    </Slab>
    <Slab name="points" view="UIGuildBattlePointsDetailsItem" height={88}>
      <Image name="guildIcon" sampleImage="gvg_grade3" size={64} />
      <Text name="guildName" sample="晨曦骑士团" />
      <Label name="point" sample="1280" size={28} width={120} align="right" />
    </Slab>
  </Dialog>,
);
