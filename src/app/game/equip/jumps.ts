import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { openForFirstHero } from '#app/game/hero/gear/open-gear';
import { unlocks } from '#app/game/hero/gear/unlocks';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** Opens the smithy for the first hero who can use it. `refines` selects its refining tab. */
const toSmithy = (refines: boolean) => () =>
  openForFirstHero(unlocks.smelting(), heroId =>
    DI.CtrlMgr.CtrlHero.openLayerEquipRefineMain(heroId, refines),
  );

export default {
  [eCARD_FUNCTION_TYPE.ZHUANG_BEI_RONG_LIAN]: toSmithy(false),
  [eCARD_FUNCTION_TYPE.zhuangbeijinglian]: toSmithy(true),
} satisfies JumpTargets;
