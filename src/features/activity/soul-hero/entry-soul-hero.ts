/*
 * Puts the soul hero event on the main screen: the button is tied to the running `monsterAppear`
 * activity, and its badge is derived from the same activity.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { fromAllOf } from '#app/game/red-dot/activity-badges';
import type { BadgeRules } from '#app/game/red-dot/badge-rules';
import { CmdActivityTypeEnum } from '#app/generated/enums';

const event = CmdActivityTypeEnum.monsterAppear;

export default {
  soulHero: {
    open: whileOpen(event, () => DI.CtrlMgr.getCtrlActivity(activities => activities.showLimitSoulHero())),
    badges: ['RDACTSoulHero'],
  },
} satisfies Entries;

/**
 * The key must match the name listed in `badges` of the entry above.
 */
export const badges = {
  RDACTSoulHero: fromAllOf(event),
} satisfies BadgeRules;
