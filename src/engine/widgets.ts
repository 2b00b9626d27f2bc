import { Alignment } from './Alignment';
import { BoneFollower } from './BoneFollower';
import { Button } from './Button';
import { EditBox } from './EditBox';
import { InputBlocker } from './InputBlocker';
import { registerComponents } from './instantiate';
import { Label } from './Label';
import { Layout } from './Layout';
import { Mask } from './Mask';
import { PageView } from './PageView';
import { Particles } from './Particles';
import { ProgressBar } from './ProgressBar';
import { RichText } from './RichText';
import { ScrollView } from './ScrollView';
import { Skeleton } from './Skeleton';
import { Sprite } from './Sprite';
import { Toggle } from './Toggle';

registerComponents({
  Alignment,
  BoneFollower,
  Button,
  EditBox,
  InputBlocker,
  Label,
  Layout,
  Mask,
  PageView,
  Particles,
  ProgressBar,
  RichText,
  ScrollView,
  Skeleton,
  Sprite,
  Toggle,
});
