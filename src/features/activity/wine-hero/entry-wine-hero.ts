/*
 * Opens the wine hero event from the main screen and declares its two badges, which both follow
 * the same red point of the server. The badge names listed in the entry must match the keys of
 * `badges`.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  WineHero: {
    open: openIfVisible('WineHero', () => {
      // A round of 0 means that the event isn't running, as on a server's first seven days. The
      // player then gets a tip, and `false` reports that nothing opened.
      const isOpen = DI.ModelMgr.ModelAct.getWineHeroRound() > 0;
      if (isOpen) return DI.CtrlMgr.getCtrlActivity(({ activityWineHero }) => activityWineHero.load());
      DI.showTipFW('活动未开启');
      return false;
    }),
    badges: ['RDActWineHero', 'RDTaskWineHero'],
  },
} satisfies Entries;

export const badges = {
  RDActWineHero: fromServer(CmdRedPointType.boil_wine_hero),
  RDTaskWineHero: fromServer(CmdRedPointType.boil_wine_hero, 1),
} satisfies BadgeRules;
