/*
 * Defines when the red dots of the event light up. The rules for its five pages read one shared
 * event record and name the tables they depend on, and `RDActGodBeastAll` combines them for the
 * entry.
 */
import { DI } from '#app/controller/di';
import { fromEvent } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { GodBeastRefName } from './table-names';

/**
 * As a function it reads `actVO` afresh at each call, not once at load time.
 */
const record = () => DI.ModelMgr.ModelGodBeast.actVO;

export default {
  RDActGodBeastAll: anyOf(
    'RDActGodBeastZhenLin',
    'RDActGodBeastZhenFa',
    'RDActGodBeastTanBao',
    'RDActGodBeastTanSuo',
    'RDActGodBeastBaoZang',
  ),
  RDActGodBeastZhenLin: fromEvent(record, GodBeastRefName.GodBeastSkinRef),
  RDActGodBeastZhenFa: fromEvent(
    record,
    GodBeastRefName.GodBeastTaskAccumulateRef,
    GodBeastRefName.GodBeastTaskRef,
    GodBeastRefName.GodBeastTaskAdditionRef,
  ),
  RDActGodBeastTanBao: fromEvent(record, GodBeastRefName.GodBeastLotteryRef),
  RDActGodBeastTanSuo: fromEvent(record, GodBeastRefName.GodBeastExplorekRef),
  RDActGodBeastBaoZang: fromEvent(record, GodBeastRefName.GodBeastRechargeRef),
} satisfies BadgeRules;
