import { frames } from '#platform/time/time';
import { largestMissingPicture } from '#platform/ui/missing-pictures';
import { FW } from '../fw';
import { openEffects } from './open-effects';
import type { AnyView } from './ui-base';

/** Milliseconds that a screen waits for its pictures and answers. Slower ones appear after it. */
const defaultTimeout = 800;
/**
 * Timeout in milliseconds for large pictures, without which a screen has visible holes. They have at least this area,
 * in square UI units.
 */
const backgroundTimeout = 5000;
const backgroundArea = 200_000;
const maskKey = 'arrivals';

/** Number of views being built. */
let viewsBeingBuilt = 0;
/** Unanswered requests of the views being built. */
const answers = new Set<Promise<unknown>>();

/**
 * Builds a view. Its requests meanwhile are counted, so that it is shown with their answers: a shop opens with its
 * goods.
 */
export async function buildView(build: () => Promise<void>): Promise<void> {
  viewsBeingBuilt++;
  try {
    await build();
  } finally {
    viewsBeingBuilt--;
  }
}

/**
 * Delays the views being built until the answer arrives.
 *
 * @param answer - must not reject
 */
export function waitForAnswer(answer: Promise<unknown>): void {
  if (!viewsBeingBuilt || !openEffects.enabled) return;
  answers.add(answer);
  void answer.then(() => answers.delete(answer));
}

/**
 * Views that are open but not shown yet. Views that open together appear together, once their pictures are complete.
 */
export class PendingViews {
  private readonly views = new Set<AnyView>();

  get areWaiting(): boolean {
    return this.views.size > 0;
  }

  has(view: AnyView): boolean {
    return this.views.has(view);
  }

  /** Makes the view transparent until `show` shows it. */
  hide({ container }: AnyView): void {
    if (openEffects.enabled) container.alpha = 0;
  }

  add(view: AnyView): void {
    if (!openEffects.enabled) return;
    // Shown before the mask of the opening ends: otherwise the spinner would flicker.
    if (!this.areWaiting) FW.showLoading(maskKey);
    this.views.add(view);
  }

  /** Waits for the pictures, shows the views and returns them. */
  async show(): Promise<AnyView[]> {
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
 * Waits for the next frame. Splits the building of a screen into several frames, so that the game below doesn't freeze.
 */
export async function nextFrame(): Promise<void> {
  if (openEffects.enabled) await FW.Task.delayFrame(1);
}

/** Shows a tab page once its pictures are complete. */
export async function showWhenDrawn(view: AnyView): Promise<void> {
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
    return !missing || frames.now - begin > (missing < backgroundArea ? defaultTimeout : backgroundTimeout);
  };
  await FW.Task.waitUntil(isComplete);
}

async function answered(): Promise<void> {
  if (!answers.size) return;
  let isOver = false;
  void Promise.all(answers).then(() => {
    isOver = true;
  });
  await FW.Task.waitUntil(() => isOver, undefined, 0, defaultTimeout);
  // The screens show the answers in the next frame.
  await FW.Task.delayFrame(1);
}
