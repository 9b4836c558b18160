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

async function loaded(): Promise<void> {
  while (unit.resStep === 'loading') {
    frames.turn(16);
    await new Promise(setImmediate);
  }
}

function pass(milliseconds: number): void {
  for (let time = 0; time < milliseconds; time += 20) frames.turn(20);
}

/** What it does at the moments when that changes. */
function course(milliseconds: number): string[] {
  const seen = [unit.playAction];
  for (let time = 0; time < milliseconds; time += 20) {
    frames.turn(20);
    if (unit.playAction !== seen.at(-1)) seen.push(unit.playAction);
  }
  return seen.map(action => SoldierAniPlayAction[action!]);
}

it('does what it was asked for while it was loaded', async () => {
  unit.playIdle();
  unit.playIdle();
  expect(unit.tlPlayAction).toEqual([idle]);
  unit.playMove();
  expect(unit.tlPlayAction).toEqual([move]);
  await loaded();
  expect(course(2000)).toEqual(['move']);
});

it('is seen although somebody else was told that it has loaded', async () => {
  unit.destroy();
  unit = new SoldierAni('soldierAni_赵云', false, () => unit.playMove());
  await loaded();
  expect(unit.playingCom?.visible).toBe(true);
  expect(course(100)).toEqual(['move']);
});

describe('a loaded unit', () => {
  beforeEach(loaded);

  it('strikes as often as it was told to, one after the other', () => {
    unit.playAttack();
    unit.playAttack();
    unit.playSkill();
    expect([unit.isAtking, unit.checkIsFinsh(), unit.tlPlayAction]).toEqual([true, false, [attack, skill]]);
    expect(course(2500)).toEqual(['attack', 'skill', 'idle']);
  });

  it('refuses what is to begin at once while it strikes', () => {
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
  ])('goes on with what waits after %s', (_what, interruption, name) => {
    unit.playAttack();
    unit.play(interruption);
    unit.playSkill();
    expect(course(3000)).toEqual(['attack', name, 'skill', 'idle']);
  });

  it('goes on with what waits although it was sent running before', () => {
    unit.playAttack();
    unit.playHurt();
    unit.playSkill();
    pass(680);
    unit.play(move, true, true);
    expect(course(3000)).toEqual(['move', 'skill', 'idle']);
  });

  it('comes to itself after a hit, and runs on after a blow in passing', () => {
    unit.playHurt();
    expect(course(600)).toEqual(['hurt', 'idle']);
    unit.playOver();
    expect(course(900)).toEqual(['run_atk', 'move']);
  });

  it('is light again after light fell on it in the dark, also when it was hurt as that began', () => {
    const tint = (): number => unit.playingCom!.tm('n0').view.tint;
    unit.playHurt();
    unit.changeColor(1);
    pass(600);
    const dark = tint();
    unit.shine('#FFFFFF');
    unit.shine();
    expect(tint()).toBe(dark);
    unit.changeColor();
    unit.shine('#123456');
    expect(tint()).toBe(0xffffff);
  });

  it('gives all its components back, also when its screen was destroyed first', async () => {
    const actions = [idle, skill, move, run_atk, attack, big_idle, hurt];
    for (const action of actions) unit.getComByName(action);
    expect(unit.tlCom.filter(Boolean)).toHaveLength(7);
    const proxy = FW.UIPackageMgr.getUIPackageProxy('soldierAni_赵云')!;
    unit.destroy();
    expect([...proxy.poolMmap.values()].map(pool => pool.size)).toEqual(Array(7).fill(1));
    expect(proxy.packageUseNum).toBe(0);

    const other = SoldierAni.createHeroByUrl('soldierAni_赵云');
    other.container.destroy();
    other.destroy();
    expect(proxy.packageUseNum).toBe(0);
    SoldierAni.removeBattleSoldierRes();
    // It was still loading for the other one.
    const findPackage = () => {
      frames.turn(16);
      return FW.UIPackageMgr.getUIPackage('soldierAni_赵云');
    };
    await expect.poll(findPackage).toBeUndefined();
  });
});

it('says why it cannot be made', async () => {
  expect(SoldierAni.createHero(1)).toBeUndefined();
  expect(SoldierAni.createHero2(310001)).toBeUndefined();
  unit = new SoldierAni('没有这个包');
  await loaded();
  expect([unit.resStep, unit.runStep]).toEqual(['error', 'error']);
});
