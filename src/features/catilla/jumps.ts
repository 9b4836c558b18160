/*
 * Opens the tally list for a hero: `openForFirstHero` gets the star limit from the tally settings
 * and passes on the hero's id.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { openForFirstHero } from '#app/game/hero/gear/open-gear';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.catilla]: () =>
    openForFirstHero({ star: DI.ModelMgr.ModelCatilla.setting('heroStarLimit') }, heroId =>
      DI.CtrlMgr.getCtrlCatilla(tallies => tallies.showCatillaList(heroId)),
    ),
} satisfies JumpTargets;
