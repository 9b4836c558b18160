import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { openForFirstHero } from '#app/game/hero/gear/open-gear';
import { unlocks } from '#app/game/hero/gear/unlocks';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** Both crafts have their place in the smithy. */
const toSmithy = (refines: boolean) => () =>
  openForFirstHero(unlocks.smelting(), heroId =>
    DI.CtrlMgr.CtrlHero.openLayerEquipRefineMain(heroId, refines),
  );

export default {
  [eCARD_FUNCTION_TYPE.ZHUANG_BEI_RONG_LIAN]: toSmithy(false),
  [eCARD_FUNCTION_TYPE.zhuangbeijinglian]: toSmithy(true),
} satisfies JumpTargets;
