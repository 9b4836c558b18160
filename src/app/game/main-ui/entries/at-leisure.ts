import { DI } from '#app/controller/di';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { FW } from '#framework/fw';
import { TaskQueue } from '#framework/task-queue';
import { UIMgr } from '#framework/ui/ui-mgr';

/** Milliseconds between two looks at whether the player has time. */
const interval = 500;
const queue = new TaskQueue();

/**
 * Opens something by itself once the player has time for it: when no guide leads him, no battle is on and nothing else is
 * open, such as what he has won. Whatever opens by itself waits in this one queue.
 *
 * ```ts
 * void openAtLeisure(() => activities.superGift.load(true), () => this.hasNewPacks);
 * ```
 *
 * @param isWanted - whether there is still reason to open it
 */
export function openAtLeisure(open: () => unknown, isWanted: () => boolean): Promise<void> {
  return queue.queue(undefined, async () => {
    await FW.Task.waitUntil(() => !isWanted() || isAtLeisure(), undefined, interval);
    if (isWanted()) await open();
  });
}

/** Whether he stands in the city, and nothing wants his attention. */
function isAtLeisure(): boolean {
  const { CtrlGuide, CtrlMainCity } = DI.CtrlMgr;
  const { instance } = UIMgr;
  const isGuided = CtrlGuide.isGuideRunning() || (CtrlGuide.debugGuide && !CtrlGuide.isFinishAll());
  const hasOpened = instance.getAllRunningByNotRedsident().some(({ className }) => className !== 'MainCity');
  const isInCity = CtrlMainCity.mianCityUiType === MainCityUiType.City;
  return !isGuided && !hasOpened && !instance.isWorking() && isInCity;
}
