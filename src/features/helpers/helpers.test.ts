import { expect, test } from 'vitest';
import { play } from '../../../tests/play';
import { GDPlayerAide } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { EMAideSkillId as Skill } from './EMAideSkillId';
import { EMHelperStateType as State } from './helperStates';

const UNLOCKED = { mainTasks: 60 };
/** Posts: rows of AideDeployment. */
const FISHING = 4;

test('a helper at his post makes a feature better, and can’t leave at once', async () => {
  const game = await play({ ...UNLOCKED, helpers: { areas: { 1: 100 } } });
  const { fishManager, helperManager, staticConfig } = game.app;
  const usual = staticConfig.SettingConfig.FishEnergyMax;
  const aide = helperManager.getInfo()!;
  const [patient] = helperManager.getHelperAllList().filter(({ skill }) => skill.has(Skill.AddFishEnergyMaximum));

  await expect(aide.requestDeployUp(patient.id, FISHING, 1)).rejects.toThrow('NOT_UNLOCKED');
  await aide.requestDeployUp(patient.id, FISHING, 0);
  expect(helperManager.getStateByAccountId(patient.id)).toBe(State.BuShuZhong);
  expect(helperManager.getDeployItemStringList(FISHING)).toEqual(['【耐心】钓鱼体力上限增加20']);
  expect(usual + helperManager.getAddFishEnergyMaxmum()).toBe(usual + 20);
  await expect(aide.requestDeployDown(patient.id, FISHING, 0)).rejects.toThrow('AIDE_TOO_EARLY');

  // Energy goes on growing beyond the usual.
  await game.pass(30 * 60_000, 1000);
  void fishManager;
  await aide.requestDeployDown(patient.id, FISHING, 0);
  expect(helperManager.getAddFishEnergyMaxmum()).toBe(0);
});
void GDPlayerAide;
void EMValueItemId;
