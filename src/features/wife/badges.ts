/*
 * Derives the RDWife badge from what ModelWife.checkShowRP returns.
 */
import { DI } from '#app/controller/di';
import { type BadgeRules, counted } from '#app/game/red-dot/badge-rules';

export default {
  RDWife: counted(() => DI.ModelMgr.ModelWife.checkShowRP()),
} satisfies BadgeRules;
