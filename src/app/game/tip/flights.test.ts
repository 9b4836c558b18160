/*
 * Tests the coin flights and floating numbers of `CtrlTip` with a frame clock that is turned by
 * hand. `pass` moves the time on, and `inUse` reads how many objects of the animation package are
 * still in use, which shows whether effects were given back. The services are created once for all
 * tests, so each test lets its animations run out before the next one counts children.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { setStrict } from '#platform/ui/strict';
import { createServices } from '#test/headless/create-services';
import { CtrlTip } from './ctrl-tip';

const packageName = '公用_资源飘动动画';

beforeAll(async () => {
  setStrict(true);
  createServices();
  const packages = FW.UIPackageMgr;
  // Creating one component and deleting it loads the package in advance, so `inUse` finds its
  // proxy and loading doesn't shift the timings below.
  packages.deleteObject(await packages.createComAsync(`ui://${packageName}/组件_资源收集_1`));
});

async function pass(milliseconds: number): Promise<void> {
  for (let time = 0; time < milliseconds; time += 10) {
    frames.turn(10);
    // `setImmediate` lets pending promises settle after each step. Code that continues after a
    // delay can so start its next timer before the clock moves on; one big step would skip over
    // that.
    await new Promise(setImmediate);
  }
}

const inUse = () => FW.UIPackageMgr.getUIPackageProxy(packageName)!.packageUseNum;

describe('coins', () => {
  it('arrive one after another and are reused', async () => {
    const { CtrlTip } = DI.CtrlMgr;
    let arrived: unknown;
    void CtrlTip.showFlyResToPos(undefined, 0, 0, 300, 100, 'silver').then(result => {
      arrived = result;
    });
    await pass(700);
    expect(CtrlTip.topRootFlyRes.numChildren).toBe(4);
    expect(arrived).toBeUndefined();
    await pass(200);
    // The promise resolves while three coins are still on their way, so callers don't wait for the
    // last one.
    expect([arrived, CtrlTip.topRootFlyRes.numChildren]).toEqual([true, 3]);
    await pass(700);
    expect([CtrlTip.topRootFlyRes.numChildren, inUse()]).toEqual([0, 0]);
  });

  it('are fewer in flights that follow each other quickly', async () => {
    const { CtrlTip } = DI.CtrlMgr;
    for (let flight = 0; flight < 3; flight++) {
      void CtrlTip.showFlyResToPos(undefined, 0, 0, 300, 100, 'iron');
      await pass(150);
    }
    // The flights started at 0, 150 and 300 ms, and this point is 850 ms after the first start.
    await pass(400);
    // Four of the first flight, and three of each that started within 200 ms.
    expect(CtrlTip.topRootFlyRes.numChildren).toBe(10);
    // Lets the remaining coins land, so that they don't disturb later tests.
    await pass(1500);
  });

  it('fly only to counters that a screen shows', async () => {
    const source = new Component();
    const { CtrlTip: tips } = DI.CtrlMgr;
    expect(await tips.showShouJiAni(source, 'bank')).toBeUndefined();
    // Without this position the same call above returned undefined. No position is set for wood,
    // so its flight is refused below.
    CtrlTip.shouJiGoldPos = { x: 300, y: 30 };
    const flight = tips.showShouJiAni(source, 'bank');
    await pass(1600);
    expect(await flight).toBe(true);
    expect(await tips.showShouJiAni(source, 'wood')).toBeUndefined();
  });
});

describe('numbers', () => {
  let parent: Component;
  beforeEach(() => {
    parent = new Component();
  });

  // A minus sign is dropped for damage or healing, and a plus sign stays for kind 2 alone. The
  // expected x is 40 because the effect is placed 30 to the right of the given 10.
  it.each([
    [-250, 1, 'title_imgfont1', '250'],
    ['+80', 2, 'title_imgfont2', '+80'],
    ['+80', 0, 'title_imgfont3', '80'],
    [12_345_678, 3, 'title_imgfont0', '12345678'],
  ])('%s of kind %i floats for a moment', async (value, kind, field, words) => {
    DI.CtrlMgr.CtrlTip.showResNumAni2(parent, 10, 20, value, kind, false);
    await pass(50);
    const [effect] = parent.children;
    expect([effect.tm(field).text, effect.tm(field).shown, effect.x]).toEqual([words, true, 40]);
    await pass(1000);
    expect([parent.numChildren, inUse()]).toEqual([0, 0]);
  });

  it('disappear with their parent', async () => {
    const { CtrlTip } = DI.CtrlMgr;
    CtrlTip.showResNumAni2(parent, 0, 0, 5, 1);
    await pass(50);
    CtrlTip.showResNumAniIcon(parent, '战斗_文字_闪避.png');
    // At this moment the number is already a child and is destroyed too, while the picture is
    // still being created and finds its parent gone. Both ways must release the package.
    parent.destroy();
    await pass(1000);
    expect(inUse()).toBe(0);
  });
});
