/*
 * Loads the `activityWineHero` screen for its entry and defines the entry's two badges. Both read
 * the same server red-point type; only the extra argument 1 tells the second from the first.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  WineHero: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ activityWineHero }) => activityWineHero.load()),
    badges: ['RDActWineHero', 'RDTaskWineHero'],
  },
} satisfies Entries;

export const badges = {
  RDActWineHero: fromServer(CmdRedPointType.boil_wine_hero),
  RDTaskWineHero: fromServer(CmdRedPointType.boil_wine_hero, 1),
} satisfies BadgeRules;
