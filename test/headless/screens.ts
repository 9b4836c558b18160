import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { clock } from './clock';
import { middleOf, tapAt } from './display';

/** Maximum number of frames to wait for screens: a minute on an idle machine. */
const maxFrames = 2500;

/**
 * Set when a screen neither opens nor closes. Later screens would wait behind it, so all later tests fail with this
 * error.
 */
let stuck: Error | undefined;

/**
 * Runs frames until all screens and their tabs have opened or closed.
 *
 * @param elapsed - milliseconds per frame
 */
export async function screensSettled(elapsed = 16): Promise<void> {
  const manager = UIMgr.instance;
  let turns = 0;
  do {
    if (turns > maxFrames) {
      const last = manager.getAllRunning().at(-1)?.className ?? 'nothing';
      stuck ??= new Error(`A screen neither opens nor closes, above ${last}`);
    }
    if (stuck) throw stuck;
    clock.turn(elapsed);
    // Packages load from files in real time, which takes long on a busy machine.
    await new Promise(resolve => (turns++ < 400 ? setImmediate(resolve) : setTimeout(resolve, 25)));
  } while (manager.isWorking() || manager.taskQueue.getIsRunning());
}

/** Opens a screen and returns its component. Throws if it does not open, with the original error as cause. */
export async function openScreen(proxy: AnyProxy, params?: unknown): Promise<Component> {
  const { reportError } = globalThis;
  const errors: unknown[] = [];
  globalThis.reportError = error => void errors.push(error);
  try {
    proxy.load(params);
    await screensSettled();
  } finally {
    globalThis.reportError = reportError;
  }
  if (!proxy.ui) throw new Error(`${proxy.className} did not open`, { cause: errors[0] });
  errors.forEach(reportError);
  return proxy.ui.com;
}

/** Advances the game by this many milliseconds and waits for all screens after each frame. */
export async function playOn(milliseconds: number, frame = 100): Promise<void> {
  for (let passed = 0; passed < milliseconds; passed += frame) await screensSettled(frame);
}

/** Taps the centre of an object. */
export async function tap(object: UIObject): Promise<void> {
  const middle = () => middleOf(object);
  // The client ignores taps on something that has only just appeared under the finger.
  while (root.isTooSoon(middle().x, middle().y)) await clock.pass(100);
  const { x, y } = middle();
  tapAt(x, y);
  await screensSettled();
}

/** Drags an object onto another one. */
export async function drag(object: UIObject, onto: UIObject): Promise<void> {
  const [start, end] = [object, onto].map(middleOf);
  root.pointerDown(0, start.x, start.y);
  for (const share of [0.3, 0.7, 1]) {
    root.pointerMove(0, start.x + (end.x - start.x) * share, start.y + (end.y - start.y) * share);
  }
  root.pointerUp(0, end.x, end.y);
  await screensSettled();
}

/** Taps an object that batches its updates, and waits for them. */
export async function tapAndWait(object: UIObject): Promise<void> {
  await tap(object);
  await clock.pass(60);
}
