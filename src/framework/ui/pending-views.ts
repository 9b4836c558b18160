import { frames } from '#platform/time/time';
import { largestMissingPicture } from '#platform/ui/missing-pictures';
import { FW } from '../fw';
import { openEffects } from './open-effects';
import type { AnyView } from './ui-base';

/** Milliseconds that a screen waits for its pictures and answers. Those that take longer come after it. */
const maxWait = 800;
/** Milliseconds that it waits for large pictures, and their area in square UI units. Without them it has holes. */
const backgroundTimeout = 5000;
const groundArea = 200_000;
const maskKey = 'arrivals';

/** So many views are being built. */
let building = 0;
/** What they have asked the server for. */
const answers = new Set<Promise<unknown>>();

/** Builds a view. What it asks for meanwhile belongs to its first picture: a shop doesn't open on empty shelves. */
export async function buildView(build: () => Promise<void>): Promise<void> {
  building++;
  try {
    await build();
  } finally {
    building--;
  }
}

/** @param answer - ends in any case, and never fails */
export function countRequest(answer: Promise<unknown>): void {
  if (!building || !openEffects.enabled) return;
  answers.add(answer);
  void answer.then(() => answers.delete(answer));
}

/**
 * The views that are open but not shown yet. Those that open together appear together, with their pictures: else the
 * player would see each of them build itself up.
 */
export class PendingViews {
  private readonly views = new Set<AnyView>();

  get areWaiting(): boolean {
    return this.views.size > 0;
  }

  has(view: AnyView): boolean {
    return this.views.has(view);
  }

  /** Nobody sees the view until it arrives. */
  hide({ container }: AnyView): void {
    if (openEffects.enabled) container.alpha = 0;
  }

  add(view: AnyView): void {
    if (!openEffects.enabled) return;
    // Held at once: the sign that the player waits would go for a moment and come again.
    if (!this.areWaiting) FW.showLoading(maskKey);
    this.views.add(view);
  }

  /** Waits for the pictures. Gives the views that appear now. */
  async take(): Promise<AnyView[]> {
    await drawn([...this.views]);
    FW.removeLoading(maskKey);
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
export async function showDrawn(view: AnyView): Promise<void> {
  if (!openEffects.enabled) return;
  view.container.alpha = 0;
  await drawn([view]);
  view.container.alpha = 1;
}

async function drawn(views: readonly AnyView[]): Promise<void> {
  const begin = frames.now;
  await answered();
  const isComplete = (): boolean => {
    const missing = Math.max(0, ...views.map(({ container }) => largestMissingPicture(container)));
    return !missing || frames.now - begin > (missing < groundArea ? maxWait : backgroundTimeout);
  };
  await FW.Task.waitUntil(isComplete);
}

async function answered(): Promise<void> {
  if (!answers.size) return;
  let isOver = false;
  void Promise.all(answers).then(() => {
    isOver = true;
  });
  await FW.Task.waitUntil(() => isOver, undefined, 0, maxWait);
  // With the next frame the screens have shown them.
  await FW.Task.delayFrame(1);
}
