import { art, emoji } from '../../../tools/art';

const icon = (name: string) => emoji(name, { size: 64 });

export default art({
  setting_music: icon('musical-notes'),
  setting_sound: icon('speaker-high-volume'),
  setting_saver: icon('battery'),
  setting_language: icon('globe-with-meridians'),
  setting_server: icon('castle'),
  setting_identity: emoji('identification-card', { size: 140 }),
  setting_young: emoji('child-light', { size: 140 }),
  setting_gems: icon('admission-tickets'),
  /** The notices, by their rows. */
  notice_1: icon('sheaf-of-rice'),
  notice_2: icon('crossed-swords'),
  notice_3: icon('shield'),
  notice_4: icon('television'),
  notice_5: icon('package'),
  notice_6: icon('trophy'),
  notice_7: icon('tokyo-tower'),
  notice_8: icon('high-voltage'),
  notice_9: icon('handshake'),
  notice_10: icon('horse-face'),
});
