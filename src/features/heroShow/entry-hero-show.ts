import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  heroShow: {
    open: () => DI.CtrlMgr.getCtrlHeroShow(showcases => showcases.openHeroShow()),
    end: () => DI.ModelMgr.ModelHeroShow.endTime,
  },
  heroSkin: {
    open: () => DI.CtrlMgr.getCtrlHeroShow(showcases => showcases.openHeroSkin()),
    end: () => DI.ModelMgr.ModelHeroSkin.endTime,
  },
} satisfies Entries;
