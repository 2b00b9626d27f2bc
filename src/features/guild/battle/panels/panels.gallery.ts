import { make } from '../../../../../server/rules';
import { GDGBBattlefieldRank } from '../../../../generated/records';
import type { Samples } from '../../../../ui/gallery/samples';
import { UIGuildBattleSamples } from './UIGuildBattleSamples';

export default {
  'canyon war, rows to come': ({ guiManager }) =>
    guiManager.pushPanel(
      UIGuildBattleSamples,
      make(GDGBBattlefieldRank, { name: '晨曦骑士团', score: 1280, finalGradeScore: 800 }),
    ),
} satisfies Samples;
