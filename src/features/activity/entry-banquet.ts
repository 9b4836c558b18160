/*
 * Gives five entry keys the same `banquet` object, so they share one badge and one end time, and
 * combines that badge from five narrower ones.
 */
import { DI } from '#app/controller/di';
import type { Entries, Entry } from '#app/game/main-ui/entries/entry';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

const banquet: Entry = {
  badges: ['RDSummerBanquetAll'],
  end: () => DI.ModelMgr.ModelAct.getActEndTime(),
};

export default {
  Banquet: banquet,
  Banquet2: banquet,
  Banquet3: banquet,
  Banquet4: banquet,
  Banquet5: banquet,
} satisfies Entries;

export const badges = {
  RDSummerBanquetAll: anyOf(
    'RDSummerBanquetDaily',
    'RDSummerBanquetRecharge',
    'RDSummerBanquetLogin',
    'RDSummerBanquetTarget',
    'RDSummerBanquetGift18',
  ),
} satisfies BadgeRules;
