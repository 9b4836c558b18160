/*
 * Runs `SoldierAni` through loading, its action queue, interruptions, tinting and the return of
 * its components to the pool. The tests share `unit`, which is created before each one and
 * destroyed after it. Animation time advances through `frames.turn`, so the tests choose how many
 * milliseconds pass and compare the actions seen on the way.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { frames } from '#platform/time/time';
import { createServices } from '#test/headless/create-services';
import { SoldierAni, SoldierAniPlayAction } from './soldier-ani';

const { idle, move, attack, skill, hurt, run_atk, big_idle } = SoldierAniPlayAction;
let unit: SoldierAni;

beforeAll(async () => {
  createServices();
  await DI.Ref.initAsync();
});

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  unit = SoldierAni.createHeroByUrl('soldierAni_赵云');
});

afterEach(() => unit.destroy());

/**
 * Alternates frames with turns of the event loop, so that pending promises can settle in between.
 * It also ends when loading fails, because it only waits for `resStep` to leave `loading`.
 */
async function loaded(): Promise<void> {
  while (unit.resStep === 'loading') {
    frames.turn(16);
    await new Promise(setImmediate);
  }
}

function pass(milliseconds: number): void {
  for (let time = 0; time < milliseconds; time += 20) frames.turn(20);
}

/** Advances the clock and returns the sequence of played actions. */
function course(milliseconds: number): string[] {
  // Starts with the current action and adds an entry only on a change. Two attacks in a row
  // therefore appear as one `attack`.
  const seen = [unit.playAction];
  for (let time = 0; time < milliseconds; time += 20) {
    frames.turn(20);
    if (unit.playAction !== seen.at(-1)) seen.push(unit.playAction);
  }
  return seen.map(action => SoldierAniPlayAction[action!]);
}

it('plays the actions that were requested while it was loading', async () => {
  // The second idle request adds no entry, and the move then replaces the waiting idle.
  unit.playIdle();
  unit.playIdle();
  expect(unit.tlPlayAction).toEqual([idle]);
  unit.playMove();
  expect(unit.tlPlayAction).toEqual([move]);
  await loaded();
  expect(course(2000)).toEqual(['move']);
});

it('is visible even if the loading callback starts an action', async () => {
  // `afterEach` only destroys the unit that the variable holds last, so the one from `beforeEach`
  // has to go before it is replaced.
  unit.destroy();
  unit = new SoldierAni('soldierAni_赵云', false, () => unit.playMove());
  await loaded();
  expect(unit.playingCom?.visible).toBe(true);
  expect(course(100)).toEqual(['move']);
});

describe('a loaded unit', () => {
  beforeEach(loaded);

  it('plays every requested attack, one after the other', () => {
    unit.playAttack();
    unit.playAttack();
    unit.playSkill();
    // The first attack is playing already, so the queue holds only the second attack and the
    // skill.
    expect([unit.isAtking, unit.checkIsFinsh(), unit.tlPlayAction]).toEqual([true, false, [attack, skill]]);
    expect(course(2500)).toEqual(['attack', 'skill', 'idle']);
  });

  it('refuses an immediate action during an attack', () => {
    unit.playAttack();
    unit.play(move, true, true);
    expect(console.warn).toHaveBeenCalledWith(
      expect.anything(),
      '动作播放中: ',
      'soldierAni_赵云',
      'move',
      'playing',
    );
    expect(course(1000)).toEqual(['attack', 'idle']);
  });

  it.each([
    ['a hit', hurt, 'hurt'],
    ['a blow in passing', run_atk, 'run_atk'],
  ])('continues with the queue after %s', (_what, interruption, name) => {
    unit.playAttack();
    unit.play(interruption);
    unit.playSkill();
    expect(course(3000)).toEqual(['attack', name, 'skill', 'idle']);
  });

  it('continues with the queue after an immediate run', () => {
    unit.playAttack();
    unit.playHurt();
    unit.playSkill();
    // An immediate action is refused while an attack plays, so the clock first moves on by 34
    // steps of 20 ms. The course below then has to begin with `move`, with the skill still waiting
    // in the queue.
    pass(680);
    unit.play(move, true, true);
    expect(course(3000)).toEqual(['move', 'skill', 'idle']);
  });

  it('returns to idle after a hit, and runs on after an attack while running', () => {
    unit.playHurt();
    expect(course(600)).toEqual(['hurt', 'idle']);
    // Starts `run_atk`, which gives way to `move` instead of `idle`.
    unit.playOver();
    expect(course(900)).toEqual(['run_atk', 'move']);
  });

  it('gets its colour back after it was lit while dark, also if it was hit when that began', () => {
    const tint = (): number => unit.playingCom!.tm('n0').view.tint;
    unit.playHurt();
    unit.changeColor(1);
    // The colour was changed during the hit. After 600 ms the unit is idle again, so the tint is
    // read after the change of action.
    pass(600);
    const dark = tint();
    unit.shine('#FFFFFF');
    unit.shine();
    expect(tint()).toBe(dark);
    unit.changeColor();
    unit.shine('#123456');
    expect(tint()).toBe(0xffffff);
  });

  it('returns all its components to the pool, even if its screen was destroyed first', async () => {
    const actions = [idle, skill, move, run_atk, attack, big_idle, hurt];
    // Requests each of the seven actions once, so that each pool must hold exactly one component
    // after `destroy`. `afterEach` destroys the same unit again, so a repeated call must not fail.
    for (const action of actions) unit.getComByName(action);
    expect(unit.tlCom.filter(Boolean)).toHaveLength(7);
    const proxy = FW.UIPackageMgr.getUIPackageProxy('soldierAni_赵云')!;
    unit.destroy();
    expect([...proxy.poolMmap.values()].map(pool => pool.size)).toEqual(Array(7).fill(1));
    expect(proxy.packageUseNum).toBe(0);

    const other = SoldierAni.createHeroByUrl('soldierAni_赵云');
    // The container goes first, as when a screen takes its children with it. The use count of the
    // package must still drop to 0.
    other.container.destroy();
    other.destroy();
    expect(proxy.packageUseNum).toBe(0);
    SoldierAni.removeBattleSoldierRes();
    // The package was still loading for the other unit.
    const findPackage = () => {
      // Polling alone doesn't advance the frames, so each attempt turns one before it looks for
      // the package.
      frames.turn(16);
      return FW.UIPackageMgr.getUIPackage('soldierAni_赵云');
    };
    await expect.poll(findPackage).toBeUndefined();
  });
});

it("logs why it can't be created", async () => {
  expect(SoldierAni.createHero(1)).toBeUndefined();
  expect(SoldierAni.createHero2(310001)).toBeUndefined();
  unit = new SoldierAni('没有这个包');
  await loaded();
  expect([unit.resStep, unit.runStep]).toEqual(['error', 'error']);
});
