/*
 * Entry of the first charge in the main UI: what its button opens, which badges it carries and
 * when it is offered unasked. `find` returns a function that opens the window at the unpaid step,
 * or `undefined` for no offer.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { shownRecord } from '#app/game/main-ui/entries/display-records';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  FIRST_CHARGE: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ activityFirstCharge }) => activityFirstCharge.load()),
    badges: ['RDFirstCharge', 'RDFirstCharge2'],
    offer: {
      order: 5,
      async find() {
        const { ModelAct, ModelPublicData } = DI.ModelMgr;
        // New players have no button for this yet, and see no offer.
        const isOffered = !!shownRecord(eCARD_FUNCTION_TYPE.FIRST_CHARGE);
        // Checked before `findUnpaidStep`, which may send a request for each step.
        if (!isOffered || ModelPublicData.isTiShenServer) return undefined;
        const step = await ModelAct.findUnpaidStep();
        if (step === undefined) return undefined;
        const activities = await DI.CtrlMgr.getCtrlActivity();
        return () => activities?.openFirstCharge(step);
      },
    },
  },
} satisfies Entries;
