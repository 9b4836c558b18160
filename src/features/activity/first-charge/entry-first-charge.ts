import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { shownRecord } from '#app/game/main-ui/entries/display-records';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  FIRST_CHARGE: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ activityFirstCharge }) => activityFirstCharge.load()),
    badges: ['RDFirstCharge', 'RDFirstCharge2'],
    offer: {
      place: 5,
      // It looks itself whether a guide is running. Whoever has just begun to play isn't asked to pay: his button comes
      // later.
      async open() {
        const { ModelAct, ModelPublicData } = DI.ModelMgr;
        const isOffered = !!shownRecord(eCARD_FUNCTION_TYPE.FIRST_CHARGE);
        if (isOffered && !ModelPublicData.isTiShenServer) await ModelAct.checkOpenFirstCharge();
      },
    },
  },
} satisfies Entries;
