import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { badgeEffects } from './badge-rules';

/** Bonus from the badge that a hero wears. */
export default (({ badge }, { rows }) => (badge ? badgeEffects(badge, rows) : [])) satisfies HeroBonus;
