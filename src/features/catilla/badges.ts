import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { type BadgeRules, counted } from '#app/game/red-dot/badge-rules';

/** Whether a hero of the main team can have a better tally, or raise his own. */
function canImprove(): boolean {
  const { ModelCatilla, ModelHero } = DI.ModelMgr;
  return ModelHero.getBattleInfosByType(FormationType.main).some(({ monsterUniqueId }) => {
    const hero = ModelHero.getCmdHeroByUid(monsterUniqueId);
    if (!hero) return false;
    const { star, catilla } = hero;
    return (
      ModelCatilla.checkCanUpCatilla(monsterUniqueId, star) ||
      ModelCatilla.checkRedCatilla(catilla?.catillaId ?? 0, star)
    );
  });
}

export default { RDHeroCatilla: counted(() => Number(canImprove())) } satisfies BadgeRules;
