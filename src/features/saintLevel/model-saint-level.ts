/*
 * Counts the possible actions for the saints and sends the requests that carry them out. The
 * checks build on each other: the total sums the camps, and a camp counts either its unlocking or
 * its prayer and sublimation, depending on whether a saint record is cached. Each basic check
 * yields 0 or 1 from the cached record, the config tables and the player's goods. The requests
 * don't repeat these checks.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { notReady, type Readiness } from '#app/game/hero/growth/readiness';
import type { SaintResetType } from '#app/generated/enums';
import type {
  CmdSaintCasteUpRspMsg,
  CmdSaintItemChangeRspMsg,
  CmdSaintLevelUpRspMsg,
  CmdSaintOpenRspMsg,
  CmdSaintResettingRspMsg,
} from '#app/generated/messages';
import {
  RequestSaintCasteUp,
  RequestSaintItemChange,
  RequestSaintLevelUp,
  RequestSaintOpen,
  RequestSaintResetting,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

const camps = [1, 2, 3, 4, 5];

/** Returns the number of possible actions. The tip is always the same, since no screen shows it. */
const answer = (num: number): Readiness => ({ ...notReady('未开启'), num });

/**
 * Checks what the player can do for the saints, and sends the requests. Each camp has one saint, whose id is the camp's
 * number.
 *
 * ```ts
 * if (DI.ModelMgr.ModelSaintLevel.getSaintPrayCanUp(camp).num) …
 * ```
 */
export class ModelSaintLevel extends ModelBehavior {
  declare static readonly instance: ModelSaintLevel;

  override readonly tables = ['saintRef', 'saintLevelRef', 'saintCasteRef'] as const;

  // ---- Checks

  getRDSaint(): Readiness {
    // An unlocked camp adds up to 2 and a locked one up to 1, so the total for five camps is at
    // most 10.
    return answer(camps.reduce((sum, camp) => sum + this.getRDSaintByCamp(camp).num, 0));
  }

  getRDSaintByCamp(camp: number): Readiness {
    // A camp without a record has no saint yet, so unlocking is its only possible action.
    if (!DI.CacheMgr.getCmdSaintInfoVO(camp)) return this.getSaintCanUnlock(camp);
    return answer(this.getSaintPrayCanUp(camp).num + this.getSaintCastleCanUp(camp).num);
  }

  getSaintCanUnlock(camp: number): Readiness {
    const row = DI.Ref.RefMgrsaintRef.getRef('camp', camp);
    const isClosed = !DI.CacheMgr.getCmdSaintInfoVO(camp);
    // The order matters: `row` must be known to exist before its price is read. `isClosed` is
    // tested here too, so that a direct call for an unlocked saint gives 0.
    return answer(Number(isOpen() && !!row && isClosed && canPay(row.openNeed)));
  }

  getSaintPrayCanUp(camp: number): Readiness {
    const { RefMgrsaintLevelRef } = DI.Ref;
    const level = DI.CacheMgr.getCmdSaintInfoVO(camp)?.level;
    // Compares with undefined because a level of 0 would be falsy and yet belong to an existing
    // record.
    if (!isOpen() || level === undefined) return answer(0);
    const current = RefMgrsaintLevelRef.getRef(['level', 'refId'], level, camp);
    const next = RefMgrsaintLevelRef.getRef(['level', 'refId'], level + 1, camp);
    // The price stands in the row of the current level, and the next row only proves that there is
    // a level to reach. If 60 is the last level, a saint on it finds no row 61 and gives 0.
    return answer(Number(!!current && !!next && canPay(current.cost)));
  }

  getSaintCastleCanUp(camp: number): Readiness {
    const { RefMgrsaintCasteRef } = DI.Ref;
    const saint = DI.CacheMgr.getCmdSaintInfoVO(camp);
    if (!isOpen() || !saint) return answer(0);
    const current = RefMgrsaintCasteRef.getRef(['caste', 'refId'], saint.caste, camp);
    const next = RefMgrsaintCasteRef.getRef(['caste', 'refId'], saint.caste + 1, camp);
    // Sublimation also needs a prayer level, taken from the current caste's row. With a limit of
    // 3, a saint on level 2 gives 0 even if the goods suffice.
    const isReady = !!current && !!next && saint.level >= current.levelLimit && canPay(current.cost);
    return answer(Number(isReady));
  }

  // ---- Requests. Screens update when the saints' records change.

  CmdSaintOpenReqMsg(refId: number): Promise<CmdSaintOpenRspMsg | undefined> {
    return sendOnce(new RequestSaintOpen({ refId }));
  }

  CmdSaintLevelUpReqMsg(refId: number): Promise<CmdSaintLevelUpRspMsg | undefined> {
    return sendOnce(new RequestSaintLevelUp({ refId }));
  }

  CmdSaintCasteUpReqMsg(
    refId: number,
    monsterUniqueId: Int64[] = [],
  ): Promise<CmdSaintCasteUpRspMsg | undefined> {
    return sendOnce(new RequestSaintCasteUp({ refId, monsterUniqueId }));
  }

  /** Resets a saint's prayer or sublimation and refunds its cost. */
  cmdResetPrayOrSublimation(
    refId: number,
    resetType: SaintResetType,
  ): Promise<CmdSaintResettingRspMsg | undefined> {
    // Shares its request type with the preview below; only `isResetting` tells them apart, so a
    // wrong flag here would merely return the refund.
    return DI.Net.send(new RequestSaintResetting({ refId, isResetting: true, resetType }));
  }

  /** Returns the refund of a reset without carrying it out. */
  cmdPreviewPrayOrSublimation(
    refId: number,
    resetType: SaintResetType,
  ): Promise<CmdSaintResettingRspMsg | undefined> {
    return DI.Net.send(new RequestSaintResetting({ refId, isResetting: false, resetType }));
  }

  /** Exchanges one god power for `number` of another. */
  cmdGodPowerExchange(
    targetRefId: number,
    number: number,
    consumeRefId: number,
  ): Promise<CmdSaintItemChangeRspMsg | undefined> {
    return sendOnce(new RequestSaintItemChange({ targetRefId, number, consumeRefId }));
  }
}

function isOpen(): boolean {
  return DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.SaintSystem, false);
}

function canPay(cost: Parameters<typeof DI.ModelMgr.ModelBag.checkGoodsEnough>[0]): boolean {
  return DI.ModelMgr.ModelBag.checkGoodsEnough(cost);
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSaintLevel: ModelSaintLevel;
  }
}
