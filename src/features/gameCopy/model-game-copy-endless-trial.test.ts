/*
 * Checks two rules of the endless trial: which wave's reward comes next, and which battle reports
 * count as pending waves.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import type { CmdBattleReportVO, CmdEndlessTrialInfoRspMsg } from '#app/generated/messages';
import { LocalGame } from '#test/net/local-game';
import { pendingWaves } from './endless-trial/pending-waves';

/**
 * Wave n has the id firstWave + n - 1, so wave 5 is firstWave + 4.
 */
const firstWave = 28_000_001;

beforeAll(async () => {
  await LocalGame.enter({ features: ['game-copy/endless-trial'] });
});

// An unclaimed reward goes before a future one, and the lowest wave wins: with waves 10 and 5
// unclaimed after 17, the answer is 5, though 10 is listed first.
it.each([
  [0, [], { index: 5, getBtn: false, stageRefId: firstWave + 4 }],
  [4, [], { index: 5, getBtn: false, stageRefId: firstWave + 4 }],
  [5, [], { index: 10, getBtn: false, stageRefId: firstWave + 9 }],
  [300, [], undefined],
  [17, [firstWave + 9, firstWave + 4], { index: 5, getBtn: true, stageRefId: firstWave + 4 }],
])('after %i waves, with unclaimed rewards of %j, the next reward is %j', (best, passRewards, next) => {
  const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
  ModelGameCopyEndlessTrial.setInfo({ hisotyrPassCount: best, passRewards } as CmdEndlessTrialInfoRspMsg);
  const found = ModelGameCopyEndlessTrial.getNearFirstReward();
  if (next) expect(found).toMatchObject(next);
  else expect(found).toBeUndefined();
});

it('pending waves are sorted, and only the newest battle of each counts', () => {
  const battle = (stageRefId: number, battleStartTime: number) =>
    ({ stageRefId, battleStartTime }) as CmdBattleReportVO;
  // The second numbers are start times. The campaign battle is the newest, but must be dropped
  // because its stage isn't a wave.
  const [second, old, first, campaign] = [
    battle(firstWave + 1, 3),
    battle(firstWave, 1),
    battle(firstWave, 2),
    battle(10_010_101, 4),
  ];
  expect(pendingWaves([second, old, first, campaign])).toEqual([first, second]);
  // Here the newer report comes first, so simply keeping the last one found would fail.
  expect(pendingWaves([first, old])).toEqual([first]);
});
