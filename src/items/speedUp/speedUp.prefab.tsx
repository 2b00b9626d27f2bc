import { prefab } from '../../ui/kit';
import { SpeedUpDialog } from './SpeedUpDialog';

export default prefab('prefabs/panels/UIAddSpeed', <SpeedUpDialog view="UIAddSpeed" />);
