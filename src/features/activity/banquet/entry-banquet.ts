/*
 * Connects the banquet to the main screen: how its buttons open it, when they end and which badges
 * they carry. A button's parameter is turned into the number of a page, and without one page 0,
 * the login gifts, is requested. The badge of the button sums up those of the pages.
 */
import { DI } from '#app/controller/di';
import type { Entries, Entry } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { fromActivity } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { CmdActivityTypeEnum } from '#app/generated/enums';

const { summonFeast } = CmdActivityTypeEnum;

/** Each edition of the banquet has its own function, and so its own button. */
const banquet: Entry = {
  open: whileOpen(summonFeast, ({ parameter }) =>
    DI.CtrlMgr.getCtrlActivity(({ banquetMian }) => banquetMian.load({ toPage: Number(parameter ?? 0) })),
  ),
  badges: ['RDSummerBanquetAll'],
  // A function, so the end time is read when it is needed and not once as the module loads.
  end: () => DI.ModelMgr.ModelAct.getActEndTime(summonFeast),
};

export default {
  Banquet: banquet,
  Banquet2: banquet,
  Banquet3: banquet,
  Banquet4: banquet,
  Banquet5: banquet,
} satisfies Entries;

/**
 * Each page's badge follows the table that the page lists. The ranking has none.
 */
export const badges = {
  RDSummerBanquetAll: anyOf(
    'RDSummerBanquetDaily',
    'RDSummerBanquetRecharge',
    'RDSummerBanquetLogin',
    'RDSummerBanquetTarget',
    'RDSummerBanquetGift18',
  ),
  RDSummerBanquetDaily: fromActivity(summonFeast, 'summonFeastRechargeDayRef'),
  RDSummerBanquetRecharge: fromActivity(summonFeast, 'summonFeastRechargeAccumRef'),
  RDSummerBanquetLogin: fromActivity(summonFeast, 'summonFeastTaskLoginRef'),
  RDSummerBanquetTarget: fromActivity(summonFeast, 'summonFeastTaskReachRef'),
  RDSummerBanquetGift18: fromActivity(summonFeast, 'summonFeastRechargeEighteenRef'),
} satisfies BadgeRules;
