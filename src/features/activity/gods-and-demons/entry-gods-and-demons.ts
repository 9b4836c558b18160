/*
 * Puts the event on the main screen, with a badge that the server sets and an end time that takes
 * a request to learn. The offer opens the same screen as the entry, but is left out once the gift
 * has been received.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { shownRecord } from '#app/game/main-ui/entries/display-records';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  shenmowushuang: {
    open: openIfVisible('shenmowushuang', () =>
      DI.CtrlMgr.getCtrlActivity(activities => activities.showLayerActivityShenMoWuShuang()),
    ),
    badges: ['RDShenMoWuShuang'],
    askForEnd: async () => (await DI.ModelMgr.ModelAct.cmdRechargeGodDemonInfo())?.endTime,
    offer: {
      order: 2,
      async find() {
        const isFree = DI.CtrlMgr.CtrlGuide.isFinishAll();
        // These two tests need no request, so they come before the one that does.
        if (!isFree || !shownRecord(eCARD_FUNCTION_TYPE.shenmowushuang)) return undefined;
        // A failed request counts as not received, so the offer is then still made.
        if (await DI.ModelMgr.ModelAct.getGodDemonIsReceived()) return undefined;
        const activities = await DI.CtrlMgr.getCtrlActivity();
        return () => activities?.showLayerActivityShenMoWuShuang();
      },
    },
  },
} satisfies Entries;

export const badges = {
  RDShenMoWuShuang: fromServer(CmdRedPointType.god_demon),
} satisfies BadgeRules;
