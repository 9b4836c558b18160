/*
 * Decides when the red dots of the Mid-Autumn event light up. One rule combines the dots of the
 * five pages, and each page's own rule follows from the event tables it names.
 */
import { DI } from '#app/controller/di';
import { fromEvent } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { MidAutumnRefName } from './table-names';

/**
 * Passes `actVO` as a function, so `fromEvent` can look it up when needed instead of keeping one
 * value.
 */
const from = (...names: MidAutumnRefName[]) => fromEvent(() => DI.ModelMgr.ModelMidAutumn.actVO, ...names);

export default {
  RDMidAutumnAll: anyOf(
    'RDMidAutumnCharge',
    'RDMidAutumnFlower',
    'RDMidAutumnLamp',
    'RDMidAutumnLogin',
    'RDMidAutumnLottery',
  ),
  RDMidAutumnCharge: from(MidAutumnRefName.MidAutumnRechargeAccumRef),
  RDMidAutumnFlower: from(
    MidAutumnRefName.MidAutumnRechargeDayRef,
    MidAutumnRefName.MidAutumnRechargeLimitRef,
  ),
  RDMidAutumnLamp: from(MidAutumnRefName.MidAutumnQuestionRef),
  RDMidAutumnLogin: from(MidAutumnRefName.MidAutumnLoginTaskRef),
  RDMidAutumnLottery: from(MidAutumnRefName.MidAutumnDrawRewardRef, MidAutumnRefName.MidAutumnDrawTaskRef),
} satisfies BadgeRules;
