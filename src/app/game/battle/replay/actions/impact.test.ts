/*
 * Replays whole battles and measures the scene while they run, to check that blows move the target
 * and the camera. The callbacks of `until` record the extremes on the way and return whether the
 * battle has ended.
 */
import { beforeAll, expect, it } from 'vitest';
import { HeroId } from '#app/enum/hero-id';
import { reportOf } from '#test/battle/one-skill';
import { stageReport } from '#test/battle/sample-reports';
import { prepareBattles, WatchedBattle } from '#test/battle/watched-battle';

beforeAll(prepareBattles);

it.each([
  ['one great blow', HeroId.guanYu],
  ['a shout', HeroId.zhangFei],
  ['a beast', 1100001],
])('%s pushes the target back and shakes the field, and both return to their positions', async (_, actor) => {
  const report = reportOf({ actor });
  const { affectedMonster } = report.tlCmdBattleCombat[0].tlCmdBattleAction[0].attackAction!;
  // Takes a target that survives the blow, because its position is compared again at the end.
  const struck = affectedMonster.find(({ curHp }) => curHp > 0)!.id;
  const battle = await WatchedBattle.begin({ report });
  // `stands` reads the animation of the fighter, so it must exist before the first measurement.
  await battle.until(() => battle.fighter(struck)?.view.heroAni);
  const field = battle.replay.rootCom!;
  const body = () => battle.fighter(struck).view.heroAni!.container;
  const stands = () => [body().x, body().scaleX, field.x, field.y, field.scaleX];
  const before = stands();
  let furthest = 0;
  let closest = 1;
  await battle.until(() => {
    // The push goes towards negative x: at x = -12 this records 12.
    furthest = Math.max(furthest, -body().x);
    closest = Math.max(closest, field.scaleX);
    return battle.hasEnded;
  });
  expect([furthest > 10, closest > 1]).toEqual([true, true]);
  // Compared with a small tolerance, as animated values may return with rounding errors.
  expect(stands()).toEqual(before.map(value => expect.closeTo(value, 5)));
  battle.leave();
});

it('The camera zooms in most on the hit that wins the battle.', async () => {
  const report = stageReport(10_010_101);
  const battle = await WatchedBattle.begin({ report });
  const field = battle.replay.rootCom!;
  let closest = 1;
  await battle.until(() => {
    closest = Math.max(closest, field.scaleX);
    return battle.hasEnded;
  });
  // A higher bar than in the test above, where any zoom beyond 1 is enough.
  expect(closest).toBeGreaterThan(1.1);
  battle.leave();
});
