/*
 * Exports the ranking, the comments and the view of another player's hero as screens of
 * `CtrlHero`, and extends its type to match.
 */
import type { Screens } from '#app/controller/added-screens';
import { HeroDiscuss } from './hero-discuss';
import { HeroInfoDialog } from './hero-info-dialog';
import { HeroRank } from './hero-rank';

const screens = { heroRank: HeroRank, heroDiscuss: HeroDiscuss, heroInfoDialog: HeroInfoDialog };

export default { CtrlHero: screens };

declare module '../ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
