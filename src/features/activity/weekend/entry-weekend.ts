/*
 * Describes the weekend event to the main screen: how it opens, when it ends, and whether its pack
 * is offered to the player unasked. The offer is withheld once the pack is sold out, until the
 * guide is finished, or while the entry has no shown record.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RechargeType } from '#app/enum/recharge';
import { shownRecord } from '#app/game/main-ui/entries/display-records';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';

async function checkSoldOut(): Promise<boolean> {
  const kind = await DI.Ref.RefMgrrechargeRef.getRefAsync('key', RechargeType.Weekend);
  const answer = kind && (await DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(kind.refId));
  const bought = answer?.info.buyInfo[0]?.count ?? 0;
  const [pack] = DI.Ref.RefMgrrechargeTypeRef_2101.getRefAll();
  // The first check matters when the answer or the table row is missing: 0 of 0 would otherwise
  // count as sold out.
  return bought > 0 && bought >= (pack?.count ?? 0);
}

export default {
  Weekend: {
    open: openIfVisible('Weekend', () =>
      DI.CtrlMgr.getCtrlActivity(({ weekPreferential }) => weekPreferential.load()),
    ),
    tables: ['rechargeTypeRef_2101'],
    end: ({ endTime }) => endTime,
    onRecord({ endTime }) {
      // Keeps the end time in the model each time a record arrives.
      DI.ModelMgr.ModelAct.weekPreferentialEndTime = endTime;
    },
    offer: {
      order: 4,
      async find() {
        const isSoldOut = await checkSoldOut();
        // Despite its name, this tells whether the guide is finished, not whether the pack costs
        // nothing.
        const isFree = DI.CtrlMgr.CtrlGuide.isFinishAll();
        if (isSoldOut || !isFree || !shownRecord(eCARD_FUNCTION_TYPE.Weekend)) return undefined;
        const activities = await DI.CtrlMgr.getCtrlActivity();
        // Returns the opener without calling it, so finding an offer doesn't open the window.
        return () => activities?.weekPreferential.load();
      },
    },
  },
} satisfies Entries;
