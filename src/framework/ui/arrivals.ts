import { drawingsSoFar } from '#platform/look/drawings/drawing-turns';
import { frames } from '#platform/time/time';
import { FW } from '../fw';
import { openEffects } from './open-effects';
import type { AnyView } from './ui-base';

/** Pictures that take longer, in milliseconds, come after their screen. */
const longestWait = 800;

/**
 * The views that are open but not shown yet. Those that open together appear together, with their pictures: else the
 * player would see each of them build itself up.
 */
export class Arrivals {
  private readonly views = new Set<AnyView>();

  get areWaiting(): boolean {
    return this.views.size > 0;
  }

  has(view: AnyView): boolean {
    return this.views.has(view);
  }

  add(view: AnyView): void {
    if (!openEffects.enabled) return;
    view.container.alpha = 0;
    this.views.add(view);
  }

  /** Waits for the pictures. Gives the views that appear now. */
  async take(): Promise<AnyView[]> {
    FW.showLoading('arrivals');
    await drawn();
    FW.removeLoading('arrivals');
    const views = [...this.views].filter(({ isValid }) => isValid);
    this.views.clear();
    for (const { container } of views) {
      container.alpha = 1;
      container.playEntrances();
    }
    return views;
  }
}

/**
 * Waits for the next frame. Nobody sees a screen while it builds itself: it takes its time, and the game below it never
 * stands still.
 */
export async function takeTime(): Promise<void> {
  if (openEffects.enabled) await FW.Task.delayFrame(1);
}

/** Shows a tab page with its pictures. */
export async function showDrawn({ container }: AnyView): Promise<void> {
  if (!openEffects.enabled) return;
  container.alpha = 0;
  await drawn();
  container.alpha = 1;
}

async function drawn(): Promise<void> {
  let stopWaiting = (): void => {};
  const tooLong = new Promise<void>(resolve => {
    const timer = frames.after(longestWait, resolve);
    stopWaiting = () => timer.stop();
  });
  await Promise.race([drawingsSoFar(), tooLong]);
  stopWaiting();
}
