import { dots } from '../../ui/redDots/dots';

export default dots({ MainMenu: { Mail: { mailRedPoint: ({ mailManager }) => mailManager.hasNews } } });
