import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { CmdActivityTypeEnum } from '#app/generated/enums';

export default {
  heroShow: {
    open: whileOpen(CmdActivityTypeEnum.monsterShow, () =>
      DI.CtrlMgr.getCtrlHeroShow(showcases => showcases.openHeroShow()),
    ),
    end: () => DI.ModelMgr.ModelHeroShow.endTime,
  },
  heroSkin: {
    open: whileOpen(CmdActivityTypeEnum.skinShow, () =>
      DI.CtrlMgr.getCtrlHeroShow(showcases => showcases.openHeroSkin()),
    ),
    end: () => DI.ModelMgr.ModelHeroSkin.endTime,
  },
} satisfies Entries;
