import { addressOf, onNewPlayer, type Player, serve } from '../../../server';
import { GDNotificationSettings, GDPlayer } from '../../generated/records';

/** Notices that would have been sent to a player's phone: kinds, and groups with a level. */
export class SentNotices {
  readonly kinds: number[] = [];
  readonly resources: { group: number; resourceLevel: number }[] = [];
}

const sentTo = (player: Player) => player.get(SentNotices);

export default [
  onNewPlayer((player) => {
    player.get(GDPlayer).notificationSettings = addressOf(player.get(GDNotificationSettings));
  }),

  serve(GDNotificationSettings, {
    UpdateNormalSetting(_player, { point, status }, _response, settings) {
      settings.normalPoints.set(point, status);
    },

    UpdateHomeSetting(_player, { status, group, targetLevel }, _response, settings) {
      settings.homePoints.set(group, status);
      settings.homeTargetLevel.set(group, targetLevel);
    },

    TestNotification(player, { point }) {
      sentTo(player).kinds.push(point);
    },

    TestHomeNotification(player, { group, resourceLevel }) {
      sentTo(player).resources.push({ group, resourceLevel });
    },
  }),
];
