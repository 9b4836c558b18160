import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';

/** Polling interval and timeout, in milliseconds. */
const interval = 5;
const closeTimeout = 2000;
/** Number of polls after which screens that are still open are asked to close again. */
const pollsBeforeReminder = 12;

/** Closes all screens, including resident ones. Gives up after a timeout. */
export async function closeAllScreens(): Promise<void> {
  const manager = UIMgr.instance;
  let looks = 0;
  const isClosed = (): boolean => {
    if (!manager.getUILen() && !manager.isWorking()) return true;
    if (++looks >= pollsBeforeReminder) manager.unLoadAll(true);
    return false;
  };
  manager.unLoadAll(true);
  await FW.Task.waitUntil(isClosed, undefined, interval, closeTimeout);
}
