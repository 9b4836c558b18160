/*
 * Runs whole battles from a sample report and checks their background: which picture is chosen,
 * and that darkening it can be undone. Each test waits until the map is there, since it loads
 * asynchronously, and leaves its battle at the end.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { HeroId } from '#app/enum/hero-id';
import { armyOf } from '#sandbox/battle/armies';
import { fight } from '#sandbox/battle/battle';
import { sampleReport } from '#test/battle/sample-reports';
import { prepareBattles, WatchedBattle } from '#test/battle/watched-battle';
import { BattleMapSystem } from './battle-map-system';

interface Choice {
  fightType?: enumBattleType;
  stageRefId?: number;
}

beforeAll(prepareBattles);

const army = armyOf([HeroId.luBu]);
const duel = fight({ left: army, right: army, seed: 1, fightType: enumBattleType.platform });

it.each([
  ['of its stage', {}, 101],
  ['of all duels in the arena', { stageRefId: duel.stageRefId }, 1012],
  ['of its kind', { fightType: enumBattleType.ladder }, 1011],
  ['that is usual without a stage', { stageRefId: 0 }, 1001],
])('a battle uses the background %s', async (_name, { fightType, stageRefId }: Choice, scene) => {
  const report = sampleReport();
  // Compares with `undefined` because 0 is a case of its own: it finds no scene and ends at 1001.
  if (stageRefId !== undefined) report.stageRefId = stageRefId;
  const battle = await WatchedBattle.begin({ report, fightType });
  const map = () => battle.replay.ecs.systemMgr.get(BattleMapSystem)?.getMapCom()?.tm('icon').icon;
  await battle.until(map);
  expect(map()).toContain(DI.Ref.RefMgrscenceRef.getRef('id', scene)!.url[0]);
  battle.leave();
});

it('The ground gets light again after two calls in quick succession.', async () => {
  const battle = await WatchedBattle.begin({ report: sampleReport() });
  const map = battle.replay.ecs.systemMgr.get(BattleMapSystem)!;
  await battle.until(() => map.getMapCom());
  // The second `false` arrives during the fade to light. If `changeAlpha` didn't ignore it, it
  // would stop that fade and take the half-dark alpha as its target, so the shade would never get
  // back to 0.
  for (const isDark of [true, false, false]) {
    map.changeAlpha(isDark);
    await battle.pass(60);
  }
  await battle.pass(300);
  expect(map.getMapCom()!.tm('shade').alpha).toBe(0);
  battle.leave();
});
