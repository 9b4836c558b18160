import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  FIRST_CHARGE: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ activityFirstCharge }) => activityFirstCharge.load()),
    badges: ['RDFirstCharge', 'RDFirstCharge2'],
    offer: {
      place: 6,
      // It waits for nobody, and looks itself whether a guide is running.
      open() {
        const { ModelAct, ModelPublicData } = DI.ModelMgr;
        if (!ModelPublicData.isTiShenServer) void ModelAct.checkOpenFirstCharge();
      },
    },
  },
} satisfies Entries;
