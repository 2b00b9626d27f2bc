/*
 * Holds the update texts, each as a Chinese and English pair.
 */
import { texts } from '../../app/data';

export default [
  texts({
    HotUpdate_title: ['游戏更新', 'Update'],
    HotUpdate_check: ['检查更新', 'Check'],
    HotUpdate_update: ['立即更新', 'Update now'],
    HotUpdate_retry: ['重试', 'Try again'],
  }),
];
