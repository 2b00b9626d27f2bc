import { type BoxProps, Image, Stack } from '../../ui/kit';

/** The sign on buttons that are paid for with a video. With `view="PlatformADIcon"` it chooses its look by itself. */
export const VideoIcon = ({ size = 48, ...props }: BoxProps & { size?: number }) => (
  <Stack size={size} {...props}>
    <Image name="adIcon" image="icon_video" size={size} />
    <Image name="adIconDouyin" image="icon_video_douyin" size={size} hidden />
  </Stack>
);
