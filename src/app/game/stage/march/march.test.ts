/*
 * Tests the march in a headless local game, with a new ECS world and map before each test. Time
 * moves only through `pass`; the tests dispatch navigation events, let frames go by and then read
 * visible slots, scene page and tips. `game` and `fallen` are shared, so changed records and the
 * death count carry over from one test to the next.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { ECSSystemStateEnum } from '#framework/ecs/ecs-system';
import { ECSWorld } from '#framework/ecs/ecs-world';
import { Log } from '#framework/log';
import { UpdateBeat } from '#framework/update-beat';
import { finishDrawings, setWatched } from '#platform/look/drawings/draw-queue';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { root } from '#platform/ui/ui-root';
import { countLeftovers } from '#test/headless/leftovers';
import { LocalGame } from '#test/net/local-game';
import { ECSMainCityAutoBattleSystem } from './ecs-main-city-auto-battle-system';
import type { MarchingUnit } from './marching-unit';

const { GOTO_AUTOBATTLE, GOTO_CITY, MAP_CHANGE_TO_GRASS, MAP_CHANGE_TO_MOJIN, STAGE_ENEMY_DIE } = DIEventType;

let game: LocalGame;
let world: ECSWorld;
let home: Component;
let strip: Component;
let fallen = 0;
/** Duration of each frame in milliseconds. */
const frameTimes: number[] = [];

beforeAll(async () => {
  setWatched(true);
  vi.spyOn(Log.instance, 'warn').mockImplementation(() => {});
  game = await LocalGame.enter();
  DI.DIEvent.addEvent(STAGE_ENEMY_DIE, {}, () => fallen++);
});

beforeEach(async () => {
  world = new ECSWorld();
  world.start();
  UpdateBeat.addListener(world.update, world);
  const system = new ECSMainCityAutoBattleSystem();
  world.systemMgr.add(system);
  // The map is requested only after the system has finished loading, which takes an unknown number
  // of frames.
  while (system.state < ECSSystemStateEnum.loaded) await pass(16);
  home = root.addChild(new Component());
  system.loadMap(home);
  strip = home.getChildAt(0) as Component;
  await pass(100);
});

afterEach(() => {
  // Unsubscribes first so that no later frame updates a destroyed world.
  UpdateBeat.removeListenerByCaller(world);
  world.destroy();
  home.destroy();
});

/** Advances the clock, and lets pending loads complete. */
async function pass(milliseconds: number): Promise<void> {
  // Time is rounded up to whole frames of 50 ms: `pass(16)` turns one frame and `pass(120)` turns
  // three.
  for (let passed = 0; passed < milliseconds; passed += 50) {
    const start = performance.now();
    frames.turn(50);
    frameTimes.push(performance.now() - start);
    // Loads finish in real time, not on the simulated clock, so their callbacks need a turn of the
    // event loop between frames.
    await new Promise(setImmediate);
  }
  await finishDrawings();
}

type Way =
  typeof GOTO_AUTOBATTLE | typeof GOTO_CITY | typeof MAP_CHANGE_TO_GRASS | typeof MAP_CHANGE_TO_MOJIN;

function go(where: Way): void {
  DI.DIEvent.dispatchEvent(where);
}

function toStage(index: number): void {
  const stageRefId = DI.ModelMgr.ModelStage.getStageMainRefIdWithIndex(index)!;
  game.change(({ records }) => {
    records.CmdMainStageVO.get().battleStageId = stageRefId;
  });
}

const land = () => strip.tm('scence').tmc('类型').selectedPage;

/** Returns the slots with a visible hero or enemy. */
function runners(side: 'autoBattle' | 'autoEnemy'): number[] {
  return [1, 2, 3, 4, 5].filter(place => (world.entityMgr.get(side + place) as MarchingUnit).isShown);
}

it('pauses while the city is visible, and marches when the player switches to it', async () => {
  expect([strip.visible, runners('autoBattle')]).toEqual([false, []]);
  go(GOTO_AUTOBATTLE);
  // An enemy walks for 2 to 2.5 seconds, so six seconds leave room for at least one to arrive.
  await pass(6000);
  expect([runners('autoBattle'), fallen > 0]).toEqual([[1, 2, 3, 4, 5], true]);
  go(GOTO_CITY);
  // No time passes after the event, so hiding has to take effect within the dispatch.
  expect([strip.visible, runners('autoBattle'), runners('autoEnemy')]).toEqual([false, [], []]);
});

it('opens bars that failed to load when the player tries again', async () => {
  go(GOTO_AUTOBATTLE);
  await pass(1000);
  const { stage } = DI.CtrlMgr.CtrlStage;
  stage.unload();
  await pass(1000);
  go(GOTO_AUTOBATTLE);
  expect(stage.isLoad).toBe(true);
});

describe('another scene', () => {
  beforeEach(async () => {
    toStage(0);
    go(GOTO_AUTOBATTLE);
    await pass(1000);
  });

  it("follows with the next chapter. Until it is loaded, the player can't leave", async () => {
    expect(land()).toBe('plain');
    toStage(10);
    await pass(100);
    // The change is still under way after 100 ms, as one fade of the mist alone takes 300 ms. The
    // request is refused with a tip and the strip stays visible.
    DI.DIEvent.dispatchEvent(GOTO_CITY, true);
    expect([strip.visible, game.tips]).toEqual([true, ['场景切换中...请稍后']]);
    await pass(1500);
    expect([land(), strip.tm('effect').alpha]).toEqual(['forest', 0]);
  });

  it('of the palace has no enemies, and silences the heroes from then on', async () => {
    go(MAP_CHANGE_TO_MOJIN);
    await pass(100);
    // This comes too early and only yields a tip, so the march stays in the tomb. The same event
    // after five seconds leads back to the plain.
    go(GOTO_AUTOBATTLE);
    expect(game.tips).toEqual(['场景切换中...']);
    await pass(5000);
    expect([land(), runners('autoEnemy')]).toEqual(['tomb', []]);
    go(GOTO_AUTOBATTLE);
    await pass(3000);
    expect([land(), runners('autoEnemy').length > 0]).toEqual(['plain', true]);
  });

  it('returns to the campaign if the grassland fails to load', async () => {
    vi.spyOn(DI.CtrlMgr, 'getCtrlGrassland').mockResolvedValueOnce(undefined);
    // The spy is set after the `beforeEach` has opened the campaign, so the single call it counts
    // is the return.
    const open = vi.spyOn(DI.CtrlMgr.CtrlStage, 'loadStageUI');
    go(MAP_CHANGE_TO_GRASS);
    await pass(5000);
    expect([land(), open.mock.calls.length]).toEqual(['plain', 1]);
  });
});

it('leaks nothing over a long time, and is fast', async () => {
  const march = async (stages: readonly number[], seconds: number) => {
    for (const stage of stages) {
      toStage(stage);
      go(GOTO_AUTOBATTLE);
      await pass(seconds * 1000);
    }
    go(GOTO_CITY);
    await pass(2000);
    return countLeftovers();
  };
  // The first march fills whatever is loaded once and kept. Both marches end with stage 0 and the
  // city, which makes their leftovers comparable.
  const before = await march([0], 60);
  fallen = 0;
  frameTimes.length = 0;
  expect(await march([10, 20, 50, 60, 0], 120)).toEqual(before);
  // Five stages of 120 s make 600 s. With walks of up to 2.5 s and 1.4 enemies per wave on
  // average, that is roughly 330 deaths, less the time for scene changes.
  expect(fallen).toBeGreaterThan(250);
  // Takes the median, which a few slow frames, such as those that change a scene, barely affect.
  expect(frameTimes.sort((a, b) => a - b)[frameTimes.length >> 1]).toBeLessThan(4);
});

it('sends enemies only towards existing heroes', async () => {
  // The team stays reduced in the shared game, so a test placed after this one would march with a
  // single hero.
  game.change(({ records }) => {
    const team = records.CmdFormationVO.get(FormationType.main);
    team.monsters = team.monsters.filter(({ location }) => location === 2);
  });
  go(GOTO_AUTOBATTLE);
  const met = new Set<number>();
  for (let second = 0; second < 10; second++) {
    // Walks last at least two seconds, so looking once per second misses no enemy on its way.
    await pass(1000);
    for (const place of runners('autoEnemy')) met.add(place);
  }
  expect([runners('autoBattle'), [...met]]).toEqual([[2], [2]]);
});
