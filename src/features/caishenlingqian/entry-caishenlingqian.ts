/*
 * Describes how the event appears among the entries of the main UI: it opens the main screen while
 * the event runs, and carries a badge. The name `RDCaishenlingqian` ties the entry to the rule
 * exported below it, so both must change together.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { sumOfAllOf } from '#app/game/red-dot/activity-badges';
import type { BadgeRules } from '#app/game/red-dot/badge-rules';
import { fortuneEvent } from './table-names';

export default {
  caishenlingqian: {
    open: whileOpen(fortuneEvent, () => DI.CtrlMgr.getCtrlCaishenlingqian(({ main }) => main.load())),
    badges: ['RDCaishenlingqian'],
    // Passed as a function, so the time is read from the model when needed and not on import.
    end: () => DI.ModelMgr.ModelCaishenlingqian.endTime,
  },
} satisfies Entries;

export const badges = {
  RDCaishenlingqian: sumOfAllOf(fortuneEvent),
} satisfies BadgeRules;
