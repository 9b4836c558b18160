import { DI } from '#app/controller/di';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { GameSession } from '#app/state/game-session';
import { FW } from '#framework/fw';
import { TaskQueue } from '#framework/task-queue';
import { UIMgr } from '#framework/ui/ui-mgr';

/** Milliseconds between checks whether the player is idle. */
const pollingInterval = 500;
const windows = new TaskQueue();
const offers = new TaskQueue();
/** Whether the open window has opened by itself. */
let hasOpenedItself = false;

/**
 * Opens a popup when the player is idle in the city: no guide, battle or other window is open. Popups are queued, so
 * each waits until the previous one is closed.
 *
 * ```ts
 * void openWhenIdle(() => arena.theThree.load(end));
 * ```
 *
 * @param isWanted - returns false if the popup is no longer needed. Default: it is needed until the player logs out
 */
export function openWhenIdle(open: () => unknown, isWanted = isPlaying): Promise<void> {
  // Popups that are still queued when the player logs out must not open for the next one.
  const session = GameSession.current;
  const isDue = (): boolean => !session.isOver && isWanted();
  return windows.queue(undefined, async () => {
    await until(() => !isDue() || isPlayerIdle());
    if (!isDue()) return;
    hasOpenedItself = true;
    try {
      await open();
      await until(() => session.isOver || isPlayerIdle());
    } finally {
      hasOpenedItself = false;
    }
  });
}

/**
 * Opens a popup with an offer the next time that the player returns to the city from somewhere else. At most one per
 * return.
 */
export function offerOnReturn(open: () => unknown, isWanted: () => boolean): Promise<void> {
  return offers.queue(undefined, async () => {
    await until(() => !isWanted() || isAway());
    await openWhenIdle(open, isWanted);
  });
}

/** Whether the player has entered the city. Before the login completes, its controller may not exist yet. */
export const isPlaying = (): boolean => !!DI.CtrlMgr.CtrlMainCity?.isEnterMainCity;

const until = (holds: () => boolean): Promise<void> => FW.Task.waitUntil(holds, undefined, pollingInterval);

/** Whether the player is in the city and no window, guide or feature is open or opening. */
export function isPlayerIdle(): boolean {
  const { CtrlGuide, CtrlLoading, isLoadingFeature } = DI.CtrlMgr;
  const isOpening = UIMgr.instance.isWorking() || isLoadingFeature || CtrlLoading.isPlayerWaiting;
  return !isBusy() && !isOpening && !CtrlGuide.hasMoreSections();
}

/** Whether the player has opened something himself. */
const isAway = (): boolean => !hasOpenedItself && isBusy();

function isBusy(): boolean {
  const hasOpened = UIMgr.instance
    .getAllRunningByNotRedsident()
    .some(({ className }) => className !== 'MainCity');
  const { mianCityUiType, isLandChanging } = DI.CtrlMgr.CtrlMainCity;
  return hasOpened || isLandChanging || mianCityUiType !== MainCityUiType.City;
}
