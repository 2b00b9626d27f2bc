import { Image } from '../../../ui/kit';

interface LandscapeProps {
  /** How far the land reaches down from the hills' feet. */
  land: number;
  /** How far below its upper edge a common screen ends. The sky goes on above that, for the tallest phones. */
  hidden?: number;
}

/** What a `LandscapeView` colours: sky above its middle, land below it. */
export const Landscape = ({ land, hidden = 0 }: LandscapeProps) => (
  <>
    <Image name="skyBelow" image="ui_white" color="#d9f2fb" fill />
    <Image name="skyAbove" image="land_dusk" color="#55b2ee" fill={[hidden / 2, 0, 0, 0]} />
    <Image name="light" image="ui_glow" color="#fff6cf" size={300} right={30} top={60 + hidden} />
    <Image image="ui_cloud_1" opacity={190} left={40} top={150 + hidden} />
    <Image image="ui_cloud_2" opacity={160} right={60} top={230 + hidden} />
    <Image name="far" image="land_far" color="#97cfae" x={0} y={-10} />
    <Image name="near" image="land_ground" color="#a9dc70" width={690} height={land} x={0} y={-178 - land / 2} />
    <Image name="near" image="land_near" color="#a9dc70" x={0} y={-90} />
  </>
);

/** What grows or stands at its edges. */
export const LandscapeThings = () => (
  <>
    <Image name="things" image="land_tree" left={-4} y={14} />
    <Image name="things" image="land_tree" right={-4} y={28} scale={[-0.9, 0.9]} />
  </>
);
