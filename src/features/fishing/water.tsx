import { Box, Button, Column, Image, Outlined, Row, Skeleton, Stack } from '../../ui/kit';

/** Stays with a bone of the skeleton that it lies in. */
const at = (bone: string) => ({ BoneFollower: { bone } });

/** The water with rod, line, float and catch (`UIFishBaseView`), for every screen on which somebody fishes. */
export const Pond = ({ name }: { name: string }) => (
  <Stack name={name} view="UIFishBaseView" fill>
    <Button name="btnFishing" fill={[420, 0, 0, 0]} />
    <Stack name="fishGanNode" size={2} x={0} y={-70}>
      <Skeleton name="effectFinshTool" skeleton="spine/se_fishing_01" animation="stand" x={0} y={0}>
        <Box size={2} add={at('float')}>
          <Image name="imgFloat" sampleImage="fish_line_float_1" width={56} height={56} x={0} y={-4} />
        </Box>
        <Box size={2} add={at('hook')}>
          <Stack name="fishResultContent" add={{ ContentSwitch: {} }} size={2} x={0} y={-10} opacity={0}>
            <Box name="empty" size={2} />
            <Stack name="db" size={2} hidden>
              <Skeleton name="effectFinsh" x={0} y={0} />
            </Stack>
            <Stack name="img" size={2} hidden>
              <Image name="fishImg" sampleImage="fish_80500001" width={130} height={130} x={0} y={-60} />
            </Stack>
          </Stack>
          <Image name="imgHook" sampleImage="fish_line_hook_1" width={40} height={40} x={2} y={0} />
        </Box>
      </Skeleton>
      <Skeleton name="effectSpeed" skeleton="spine/fish_struggle" x={-190} y={0} hidden />
      <Box name="actionNode" size={2} x={0} y={-20} />
    </Stack>
    <Column name="tipsNode" image="ui_label_plate" width={380} padding={[12, 16]} x={0} y={0} live>
      <Outlined name="labTips" sample="鱼儿溜走了……" size={30} width={348} align="center" wrap />
    </Column>
    <Row
      name="obj_fishing"
      image="ui_title_blue"
      width={380}
      height={80}
      padding={[0, 48, 12, 48]}
      x={0}
      y={200}
      hidden
    >
      <Outlined text="UIFishMain_fishing" size={30} color="light" width={268} align="center" />
    </Row>
  </Stack>
);
