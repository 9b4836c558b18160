import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { canImproveTally } from '#app/game/hero/growth/honours';
import { type BadgeRules, counted } from '#app/game/red-dot/badge-rules';

/** Whether a hero of the main team can get a better tally, or upgrade his own. */
function canImprove(): boolean {
  const { ModelHero } = DI.ModelMgr;
  return ModelHero.getBattleInfosByType(FormationType.main).some(({ monsterUniqueId }) => {
    const hero = ModelHero.getCmdHeroByUid(monsterUniqueId);
    return !!hero && canImproveTally(hero);
  });
}

export default { RDHeroCatilla: counted(() => Number(canImprove())) } satisfies BadgeRules;
