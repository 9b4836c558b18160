/*
 * Defines what lights the event's red dots. The overall badge combines those of the five pages,
 * and each page's badge follows one or two of the event's tables.
 */
import { DI } from '#app/controller/di';
import { fromEvent } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { MayDayRefName } from './table-names';

/**
 * Passes a function, so `actVO` isn't read while the module loads.
 */
const from = (...names: MayDayRefName[]) => fromEvent(() => DI.ModelMgr.ModelMayDay.actVO, ...names);

export default {
  RDMayDayAll: anyOf('RDMayDayLogin', 'RDMayDayLuck', 'RDMayDayLabor', 'RDMayDayGift', 'RDMayDayGlory'),
  RDMayDayLogin: from(MayDayRefName.labourLoginTaskRef),
  RDMayDayLuck: from(MayDayRefName.labourLuckyRef),
  RDMayDayLabor: from(MayDayRefName.labourDrawTaskRef),
  RDMayDayGift: from(MayDayRefName.labourDailyRechargeRef, MayDayRefName.labourRechargeRef),
  RDMayDayGlory: from(MayDayRefName.labourRechargeAccumRef),
} satisfies BadgeRules;
