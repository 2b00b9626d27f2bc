import { Badge, Button, type ElementProps, IconButton, Image, Outlined, RedDot, Skeleton, Stack } from '../../ui/kit';

/** Degrees a second. */
const GEARS = 150;

/** The treasure box in the middle, automatic opening on its left, its level on its right. */
export function BoxArea(props: ElementProps) {
  return (
    <Stack view="UIMainBox" width={702} height={300} {...props}>
      <Button name="btnOpenBox" grayWhenDisabled={false} width={290} height={290} bottom={0}>
        <Stack name="treasure" view="TreasureBox" size={2} y={62}>
          <Skeleton name="openBox" skeleton="spine/box" animation="dong" x={0} y={-116} />
          <Skeleton name="openBoxEffent" skeleton="spine/box_light" x={0} y={0} hidden />
          <Image name="equipIcon" size={112} opacity={0} x={0} y={0} />
        </Stack>
        <Stack image="ui_btn_gold" width={270} height={88} bottom={0} padding={[0, 24, 8, 24]}>
          <Outlined
            name="labOpen"
            sample={['开启宝箱', 'Open']}
            size={34}
            outline="outlineGold"
            width={220}
            align="center"
          />
        </Stack>
      </Button>

      <Stack name="btn_entrust" view="UIMainFunctionActiveBtn" width={120} height={136} x={-252} y={-20} hidden>
        <Button name="btn" fill>
          <Image
            name="img_gear1"
            view="UIAnimRotateImg"
            props={{ rotateTimer: GEARS }}
            image="ui_gear"
            size={84}
            x={-8}
            y={18}
          />
          <Image
            name="img_gear2"
            view="UIAnimRotateImg"
            props={{ rotateTimer: 1.6 * GEARS, plusMinus: -1 }}
            image="ui_gear"
            size={48}
            x={32}
            y={44}
          />
          <Outlined sample={['自动', 'Auto']} size={26} width={120} align="center" bottom={0} />
          <RedDot name="objRed" top={0} right={4} />
        </Button>
      </Stack>

      <Button name="btnGaiLv" width={120} height={136} x={252} y={-20}>
        <Image image="ui_upgrade" size={84} y={18} />
        <Outlined name="labBoxLevel" sample="Lv.12" size={26} bottom={0} width={120} align="center" />
        <RedDot name="redBoxLevelUp" top={0} right={4} />
        <RedDot name="red_boxcanjiasu" top={0} right={4} />
        <RedDot name="redBoxLevelUpFinished" top={0} right={4} />
      </Button>

      <Badge label="labBoxCount" sample="1286" fontSize={26} x={196} top={4} minWidth={92} />
      <IconButton name="btnAddboix" image="ui_plus" size={44} x={270} top={-14} />
      <IconButton name="btnBuyBox" image="ui_help" size={44} x={-270} top={-14} />
      <Outlined text="UIGetBoxGuide_title" size={22} x={-270} top={50} />
    </Stack>
  );
}
