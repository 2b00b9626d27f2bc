import { CountdownBar, Dialog, Image, Items, Label, prefab, Stack, TaskRow } from '../../ui/kit';

const INSIDE = 642;

/** Around the fire, from its left to its right, in the order in which friends come. */
const SEATS: [friend: string, x: number, y: number][] = [
  ['fox', -96, 4],
  ['panda', 96, 4],
  ['rabbit', -178, 16],
  ['bear', 178, 16],
  ['koala', -258, 0],
  ['cat', 258, 0],
  ['frog', -4, 52],
];

export default prefab(
  'prefabs/panels/UIActivityInviteFriends',
  <Dialog
    view="UIActivityInviteFriends"
    title="UIActivityInviteFriends_title"
    ribbon="green"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    height={1180}
    padding={[64, 24, 24, 24]}
  >
    <Stack width={INSIDE} height={260}>
      <Image image="invite_camp" fill />
      {SEATS.map(([friend, x, y]) => (
        <Image name="friends" image={`invite_${friend}`} size={72} x={x} y={y} hidden />
      ))}
      <CountdownBar name="labTime" bottom={-18} />
    </Stack>
    <Label
      text="UIActivityInviteFriends_desc"
      size={26}
      color="soft"
      width={INSIDE}
      align="center"
      margin={[12, 0, 0, 0]}
    />
    <Items
      name="UIItemsEx"
      row={
        <TaskRow
          view="UIActivityInviteFriendsItem"
          width={INSIDE}
          sample="邀请100名好友进入游戏"
          meanwhile="UIActivityInviteFriends_btnToYaoQing"
          onMeanwhile="onBtnToInviteFriendClick"
        />
      }
      gap={12}
      width={INSIDE}
      grow
      scrolls
      samples={4}
    />
  </Dialog>,
);
