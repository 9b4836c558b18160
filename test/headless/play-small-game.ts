import { vi } from 'vitest';
import type { SmallGameController } from '#app/game/small-game/small-game-controller';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { root } from '#platform/ui/ui-root';
import { clock } from './clock';
import { screensSettled } from './screens';

const frame = 16;
/** No stage takes longer, in milliseconds. */
const longest = 240_000;

/** Chance that comes out the same every time. */
export function seedChance(seed: number): void {
  let state = seed;
  vi.spyOn(Math, 'random').mockImplementation(() => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  });
}

/** Opens a small game. Nothing moves on its field yet. */
export async function openGame(game: SmallGameController): Promise<void> {
  game.enterBattle({ showLoadingView: false });
  await screensSettled();
}

/** The component of an open screen, by its class name. */
export function screenOf(name: string): Component | undefined {
  return UIMgr.instance.getAllRunning().find(({ className }) => className === name)?.ui?.com;
}

/** Leads a finger over the field until a window tells the result, and gives its name. */
export async function playStage(finger: (elapsed: number) => { x: number; y: number } | undefined) {
  let isDown = false;
  for (let time = 0; time < longest; time += frame) {
    const point = finger(frame);
    if (point && !isDown) root.pointerDown(0, point.x, point.y);
    else if (point) root.pointerMove(0, point.x, point.y);
    else if (isDown) root.pointerUp(0, 0, 0);
    isDown = !!point;
    clock.turn(frame);
    const result = UIMgr.instance.getAllRunning().find(({ className }) => className.includes('Result'));
    if (!result) continue;
    if (isDown) root.pointerCancel(0);
    await screensSettled();
    return result.className;
  }
  return undefined;
}
