import { DI } from '#app/controller/di';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { FW } from '#framework/fw';
import { TaskQueue } from '#framework/task-queue';
import { UIMgr } from '#framework/ui/ui-mgr';

/** Milliseconds between two looks at whether the player has time. */
const interval = 500;
const windows = new TaskQueue();
const offers = new TaskQueue();
/** Whether what lies open has opened by itself. */
let isGreeted = false;

/**
 * Opens something by itself once the player has time for it: when no guide leads him, no battle is on and nothing else is
 * open, such as what he has won. Whatever opens by itself waits in this one queue until the one before is closed.
 *
 * ```ts
 * void openAtLeisure(() => arena.theThree.load(end));
 * ```
 *
 * @param isWanted - whether there is still reason to open it; otherwise there is until he logs out
 */
export function openWhenIdle(open: () => unknown, isWanted = isPlaying): Promise<void> {
  return windows.queue(undefined, async () => {
    await until(() => !isWanted() || isAtLeisure());
    if (!isWanted()) return;
    isGreeted = true;
    try {
      await open();
      await until(isAtLeisure);
    } finally {
      isGreeted = false;
    }
  });
}

/** The same for what is sold. It doesn't greet him, but waits until he comes home from something: one each time. */
export function offerOnReturn(open: () => unknown, isWanted: () => boolean): Promise<void> {
  return offers.queue(undefined, async () => {
    await until(() => !isWanted() || isAway());
    await openWhenIdle(open, isWanted);
  });
}

/** Whether he has come into the city. At the login there may be none yet. */
export const isPlaying = (): boolean => !!DI.CtrlMgr.CtrlMainCity?.isEnterMainCity;

const until = (holds: () => boolean): Promise<void> => FW.Task.waitUntil(holds, undefined, interval);

/** Whether he stands in the city, and nothing wants his attention. */
export function isAtLeisure(): boolean {
  const isOpening = UIMgr.instance.isWorking() || DI.CtrlMgr.isLoadingFeature;
  return !isBusy() && !isOpening && !DI.CtrlMgr.CtrlGuide.hasMoreSections();
}

/** Whether he has gone somewhere himself. */
const isAway = (): boolean => !isGreeted && isBusy();

function isBusy(): boolean {
  const hasOpened = UIMgr.instance
    .getAllRunningByNotRedsident()
    .some(({ className }) => className !== 'MainCity');
  const { mianCityUiType, isLandChanging } = DI.CtrlMgr.CtrlMainCity;
  return hasOpened || isLandChanging || mianCityUiType !== MainCityUiType.City;
}
