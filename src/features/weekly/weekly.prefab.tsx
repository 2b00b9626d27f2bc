import { Image, Row } from '../../ui/kit';
import { INSIDE, Level, levelFestival } from '../activities/levelFestival';

export default levelFestival({
  panels: ['UIActivityWeeklyNew', 'UIActivityWeeklyNewShop', 'UIActivityWeeklyNewShopLevelUp'],
  ribbon: 'purple',
  // One week is about chests, the next about something else.
  tasksTitle: { titleName: 'labTitle', sampleTitle: '开箱周' },
  packsTitle: 'UIActivityWeeklyNewShop_title',
  picture: <Image name="tex" sampleImage="weeklyNew_tex_box" width={INSIDE} height={185} />,
  level: (
    <Row gap={8}>
      <Image name="itemIcon" sampleImage="item_weekBox" size={52} />
      <Level sample={['周等级：12', 'Week level: 12']} />
    </Row>
  ),
});
