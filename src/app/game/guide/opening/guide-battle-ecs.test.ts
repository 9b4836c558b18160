import { beforeAll, expect, it } from 'vitest';
import type { BattleHeroECSEntity } from '#app/game/battle/replay/units/battle-hero-ecs-entity';
import { Component } from '#platform/ui/component';
import { sampleReport } from '#test/battle/sample-reports';
import { passFrame, prepareBattles } from '#test/battle/watched-battle';
import { GuideBattleECS } from './guide-battle-ecs';

beforeAll(prepareBattles);

it('begins with armies that clash and stand at their places before somebody speaks', async () => {
  const display = new Component();
  display.setSize(720, 1280);
  const battle = new GuideBattleECS();
  await battle.initWrap(display, { report: sampleReport() });
  while (!battle.isWaiting) await passFrame(20);
  const units = battle.ecs.entityMgr.getAllEntity() as BattleHeroECSEntity[];
  /** How far each has come beyond his place. */
  const advances = () => units.map(({ isLeft, place }) => (isLeft ? place.x : -place.x));

  battle.getBattleHerosSystem()!.charge();
  const inView = units.filter(({ place }) => Math.abs(place.globalX + place.x - 360) < 360);
  expect(inView.length).toBeGreaterThan(0);
  let furthest = Number.NEGATIVE_INFINITY;
  for (let time = 0; time < 900; time += 20) {
    await passFrame(20);
    furthest = Math.max(furthest, ...advances());
  }
  expect(furthest).toBeGreaterThan(20);
  expect(advances().every(way => Math.abs(way) < 0.01)).toBe(true);
  battle.destroy();
});
