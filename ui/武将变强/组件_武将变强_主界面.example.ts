/*
 * Shows the NormalHeroStrongerMain screen for the community player, once with 0 and once with 1.
 */
import { NormalHeroStrongerMain } from '#app/game/normal/stronger/normal-hero-stronger-main';
import { screenExample } from '#design/example';
import { prepareCommunity } from '../武将/example-community';

export default screenExample(NormalHeroStrongerMain, { prepare: prepareCommunity, typical: 0, fullest: 1 });
