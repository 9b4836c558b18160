/*
 * Replays the opening battle frame by frame, without its screen, and checks where the armies stand
 * and what is visible of them. Both tests start from `begin`, which passes frames until the replay
 * pauses for the first time, so the systems are loaded and running before a unit is touched.
 */
import { beforeAll, expect, it } from 'vitest';
import type { BattleHeroECSEntity } from '#app/game/battle/replay/units/battle-hero-ecs-entity';
import { Component } from '#platform/ui/component';
import { sampleReport } from '#test/battle/sample-reports';
import { passFrame, prepareBattles } from '#test/battle/watched-battle';
import { GuideBattleECS } from './guide-battle-ecs';

beforeAll(prepareBattles);

async function begin(): Promise<GuideBattleECS> {
  const display = new Component();
  display.setSize(720, 1280);
  const battle = new GuideBattleECS();
  await battle.initWrap(display, { report: sampleReport() });
  while (!battle.isWaiting) await passFrame(20);
  return battle;
}

const unitsOf = (battle: GuideBattleECS) => battle.ecs.entityMgr.getAllEntity() as BattleHeroECSEntity[];

it('starts with a charge, after which all fighters stand at their positions', async () => {
  const battle = await begin();
  const units = unitsOf(battle);
  /** How far each fighter is in front of its own position. */
  const advances = () => units.map(({ isLeft, place }) => (isLeft ? place.x : -place.x));

  battle.getBattleHerosSystem()!.charge();
  // The display is 720 wide: a sum of 700 is 340 from the centre and counts as in view, 730 is 370
  // away and doesn't.
  const inView = units.filter(({ place }) => Math.abs(place.globalX + place.x - 360) < 360);
  expect(inView.length).toBeGreaterThan(0);
  let furthest = Number.NEGATIVE_INFINITY;
  // Keeps the peak over 45 frames, because a finished charge ends near 0 again.
  for (let time = 0; time < 900; time += 20) {
    await passFrame(20);
    furthest = Math.max(furthest, ...advances());
  }
  expect(furthest).toBeGreaterThan(20);
  expect(advances().every(way => Math.abs(way) < 0.01)).toBe(true);
  battle.destroy();
});

it('a fighter who replaces a dead one has visible HP bars and a shadow', async () => {
  const battle = await begin();
  for (const unit of unitsOf(battle)) if (unit.isLeft) unit.refreshHP({ curHp: 0, maxHp: 100 });
  for (let time = 0; time < 3000; time += 20) await passFrame(20);
  // The call leaves the waiting state before its first `await`, so the loop below really waits for
  // the new army. Awaiting it here would pass no frames meanwhile.
  const change = battle.switchToNextBattleData(sampleReport(2));
  while (!battle.isWaiting) await passFrame(20);
  await change;
  const heroes = unitsOf(battle).filter(({ isLeft }) => isLeft);
  const seen = heroes.map(({ view }) => [view.armyHeroCom.tm('com.group').alpha, view.diCom.alpha]);
  expect(seen).toEqual(heroes.map(() => [1, 1]));
  battle.destroy();
});
