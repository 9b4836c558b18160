import type { Component } from '#platform/ui/component';
import { Loader } from '#platform/ui/loader';
import { Tween } from '#platform/ui/tween';
import { allDrawn } from './all-drawn';

/** Scaffolding falls for this many seconds and pixels, and leans by this many degrees. */
const fallTime = 0.6;
const fallDistance = 90;
const lean = 7;
/** Duration in seconds and first scale of the stretch with which the finished building appears. */
const stretchTime = 0.5;
const stretchFrom = 0.88;

/** Drops the scaffolding of a building that was unlocked. */
export async function dropScaffolding(house: Component): Promise<void> {
  const body = house.tm('body');
  const { x, y, width, height } = body;
  const scaffolding = new Loader();
  scaffolding.icon = body.icon;
  scaffolding.setSize(width, height);
  scaffolding.setPosition(x, y);
  scaffolding.setPivot(0.5, 1);
  scaffolding.touchable = false;
  house.addChild(scaffolding);
  house.setSelectedPage('状态', '开启');
  await allDrawn();
  if (scaffolding.destroyed) return;
  const onStep = (size: number): void => house.setScale(size, size);
  Tween.to(stretchFrom, 1, stretchTime, { target: house, ease: 'backOut', onStep });
  Tween.to(0, 1, fallTime, {
    target: scaffolding,
    ease: 'quadIn',
    onStep: share => {
      scaffolding.y = y + fallDistance * share;
      scaffolding.rotation = lean * share;
      scaffolding.alpha = 1 - share;
    },
    onEnd: () => scaffolding.destroy(),
  });
}
