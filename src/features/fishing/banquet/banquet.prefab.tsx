import { Image } from '../../../ui/kit';
import { INSIDE, Level, levelFestival } from '../../activities/levelFestival';

export default levelFestival({
  panels: ['UIActivityFishTask', 'UIActivityFishShop', 'UIActivityFishFund'],
  ribbon: 'blue',
  tasksTitle: { title: 'UIActivityFishTask_title' },
  packsTitle: 'UIActivityFishShop_title',
  picture: <Image image="banquet_table" width={INSIDE} height={190} />,
  level: <Level sample="渔获等级：12" />,
});
