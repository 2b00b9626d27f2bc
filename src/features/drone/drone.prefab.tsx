import {
  CloseHint,
  Dialog,
  Image,
  Inset,
  Items,
  Label,
  PrimaryButton,
  prefab,
  RewardSlot,
  Skeleton,
  Stack,
} from '../../ui/kit';
import { VideoIcon } from '../platform/VideoIcon';

const present = { row: <RewardSlot />, direction: 'row', gap: 16, height: 112 } as const;

export default prefab(
  'prefabs/panels/UIActivityHolloweenGetReward',
  <Dialog
    view="UIActivityHolloweenGetReward"
    title="UIActivityHolloweenGetReward_title"
    ribbon="blue"
    width={620}
    gap={16}
    padding={[64, 32, 32, 32]}
    over={<CloseHint text="UIGetPet_ts_hit" bottom={-84} />}
  >
    <Stack width={556} height={232}>
      <Image image="drone_sky" fill />
      <Skeleton skeleton="effect/se_holloween_bat" animation="stand" size={2} x={0} y={20} scale={1.35} />
    </Stack>
    <Label text="UIActivityHolloweenGetReward_des" size={30} width={556} align="center" wrap bold />
    <Inset self="stretch" align="center" padding={16}>
      <Stack self="stretch" height={112}>
        <Items name="items" {...present} samples={3} />
        <Items name="itemsScrolllview" {...present} width={524} scrolls hidden />
      </Stack>
    </Inset>
    <Stack width={320} height={96}>
      <PrimaryButton
        name="btnGetReward"
        text="UIGuildBattleEnterTips_award"
        width={320}
        onClick="onBtnGetRewardClick"
        hidden
      />
      <PrimaryButton
        name="btnGetRewardAD"
        text="UIGuildBattleEnterTips_award"
        width={320}
        onClick="onBtnGetRewardADClick"
        hidden
      >
        <VideoIcon left={20} y={4} />
      </PrimaryButton>
      <PrimaryButton
        name="btnGetRewardZuanShi"
        text="UIGuildBattleEnterTips_award"
        width={320}
        onClick="onBtnGetRewardZuanShiClick"
      />
    </Stack>
  </Dialog>,
);
