/*
 * Describes the free gift's entry on the main screen: when it shows, what it opens and which badge
 * it carries. Its offer gives back a function that opens the screen, or undefined if there is
 * nothing to offer.
 */
import { DI } from '#app/controller/di';
import { TaskShowType, TaskState } from '#app/enum/task';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { type BadgeRules, fromTasks } from '#app/game/red-dot/badge-rules';

/** Whether the publisher has enabled the gift. */
function isOpen(): boolean {
  // The gift screen reads the same setting as the number of the gift, so '2' means both open and
  // second gift.
  return !!DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig.freeGiftOpen;
}

export default {
  freeGift: {
    open: () => DI.CtrlMgr.getCtrlActivity(activities => activities.openFreeGift()),
    badges: ['RDActFreeGift'],
    isShown: isOpen,
    offer: {
      order: 1,
      isGift: true,
      async find() {
        // Tested first, so that no task request goes out before the guide is finished or while the
        // gift is off.
        if (!DI.CtrlMgr.CtrlGuide.isFinishAll() || !isOpen()) return undefined;
        const answer = await DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([TaskShowType.FreeGift]);
        const task = answer?.task[0];
        // A failed request or an empty task list also ends here, since `task` is then undefined.
        if (!task || task.status === TaskState.Finished) return undefined;
        const activities = await DI.CtrlMgr.getCtrlActivity();
        return () => activities?.openFreeGift();
      },
    },
  },
} satisfies Entries;

export const badges = {
  RDActFreeGift: fromTasks(TaskShowType.FreeGift),
} satisfies BadgeRules;
