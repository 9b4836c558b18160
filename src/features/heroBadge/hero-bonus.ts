import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { badgeEffects } from './badge-rules';

/** The badge on a hero's breast. */
export default (({ badge }, { rows }) => (badge ? badgeEffects(badge, rows) : [])) satisfies HeroBonus;
