/*
 * Chooses the checks of the badge and tally models that fit what the hero wears now.
 */
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';

// These functions return whether a hero's badge or tally can be improved.

export function canImproveBadge(hero: CmdMonsterVO): boolean {
  const { ModelHeroBadge } = DI.ModelMgr;
  return hero.badge ? ModelHeroBadge.checkBadgeRedPoint(hero.badge) : ModelHeroBadge.isBadgeApparel(hero);
}

/**
 * Either check is enough. A hero without a tally is looked up with id 0.
 */
export function canImproveTally({ monsterUniqueId, star, catilla }: CmdMonsterVO): boolean {
  const { ModelCatilla } = DI.ModelMgr;
  return (
    ModelCatilla.checkCanUpCatilla(monsterUniqueId, star) ||
    ModelCatilla.checkRedCatilla(catilla?.catillaId ?? 0, star)
  );
}
