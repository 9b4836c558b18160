/*
 * Defines the red dots of the soul recruit event. Each single badge watches one or two of the
 * event's reference tables, and `RDSoulRecruitAll` combines the badges named in its list.
 */
import { DI } from '#app/controller/di';
import { fromEvent } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { SoulRecruitRefName } from './table-names';

/**
 * The event's record is passed as a function, so it is read when a rule is evaluated and not once
 * when the module loads.
 */
const from = (...names: SoulRecruitRefName[]) =>
  fromEvent(() => DI.ModelMgr.ModelSoulRecruit.actVO, ...names);

export default {
  RDSoulRecruitAll: anyOf(
    'RDSoulRecruitChange',
    'RDSoulRecruitGift',
    'RDSoulRecruitGive',
    'RDSoulRecruitLottery',
    'RDSoulRecruitPray',
    'RDSoulRecruitTask',
  ),
  RDSoulRecruitTask: from(SoulRecruitRefName.SoulRecruitTaskRef, SoulRecruitRefName.SoulRecruitBoxTaskRef),
  RDSoulRecruitLogin: from(SoulRecruitRefName.SoulRecruitLoginRef),
  RDSoulRecruitLottery: from(SoulRecruitRefName.SoulRecruitLotteryRef),
  RDSoulRecruitGift: from(SoulRecruitRefName.SoulRecruitLimitRef),
  RDSoulRecruitChange: from(SoulRecruitRefName.SoulRecruitChangeRef),
  RDSoulRecruitGive: from(
    SoulRecruitRefName.SoulRecruitGiftRef,
    SoulRecruitRefName.SoulRecruitGiftRechargeRef,
  ),
  RDSoulRecruitPray: from(SoulRecruitRefName.SoulRecruitParyRef),
} satisfies BadgeRules;
