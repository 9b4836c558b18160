import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';

/** Milliseconds between two looks at what is still open, and how long to wait at most. */
const interval = 5;
const closeTimeout = 2000;
/** From this look on, the screens that are left are told again. */
const firstReminder = 12;

/** Closes every screen, the resident ones too. It goes on without those that refuse to close. */
export async function closeAllScreens(): Promise<void> {
  const manager = UIMgr.instance;
  let looks = 0;
  const isClosed = (): boolean => {
    if (!manager.getUILen() && !manager.isWorking()) return true;
    if (++looks >= firstReminder) manager.unLoadAll(true);
    return false;
  };
  manager.unLoadAll(true);
  await FW.Task.waitUntil(isClosed, undefined, interval, closeTimeout);
}
