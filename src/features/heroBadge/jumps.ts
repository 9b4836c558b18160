/*
 * Opens the badge list when the player jumps to badges, for the first hero with enough stars to
 * wear one. Without a record of that hero, nothing opens.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { openForFirstHero } from '#app/game/hero/gear/open-gear';
import { unlocks } from '#app/game/hero/gear/unlocks';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.Hero_Badge]: () =>
    openForFirstHero({ star: unlocks.badge().star }, heroId => {
      const hero = DI.CacheMgr.getCmdMonsterVO(heroId);
      if (hero) DI.CtrlMgr.getCtrlHeroBadge(badges => badges.heroBadgeList.load(hero));
    }),
} satisfies JumpTargets;
