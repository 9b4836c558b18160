/*
 * Sends the hall's requests and passes the answers on as events, so callers get no return value to
 * work with. Each method awaits one request and dispatches its event only if an answer came;
 * otherwise listeners hear nothing and stay as they were. The declaration below ties each event to
 * the type of its payload.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdMonsterSwapInfoRspMsg,
  CmdMonsterSwapPreviewRspMsg,
  CmdMonsterSwapRspMsg,
  CmdShopRecordListRspMsg,
  CmdSummonOnceRspMsg,
  CmdSummonTenTimesRspMsg,
} from '#app/generated/messages';
import {
  RequestMonsterSwap,
  RequestMonsterSwapInfo,
  RequestMonsterSwapPreview,
  RequestSummonOnce,
  RequestSummonTenTimes,
} from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';
import type { SageRecordType } from './sage-record-type';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.SAGE_SUMMON]: [answer: CmdSummonOnceRspMsg];
    [DIEventType.SAGE_SUMMON_TEN]: [answer: CmdSummonTenTimesRspMsg];
    /** The player has selected another camp. The payload names its pictures: background and figure. */
    [DIEventType.SAGE_BG_REFRESH]: [back: string, figure: string];
    [DIEventType.SAGE_RECORD]: [answer: CmdShopRecordListRspMsg];
    [DIEventType.SAGE_CONVERT_PREVIEW]: [answer: CmdMonsterSwapPreviewRspMsg];
    [DIEventType.SAGE_CONVERT_INFO]: [answer: CmdMonsterSwapInfoRspMsg];
    /** A hero swap was confirmed or cancelled. */
    [DIEventType.SAGE_CONVERT]: [answer: CmdMonsterSwapRspMsg];
  }
}

/** Requests of the sage hall. Its screens receive the answers as events. */
export class ModelSage extends ModelBehavior {
  declare static readonly instance: ModelSage;

  override readonly tables = ['teamRef', 'shopLabelRef'] as const;

  // ---- Summons by camp

  async CmdSummonOnceReqMsg(poolRefId: number): Promise<void> {
    // Both kinds of summon go through `ModelSummon.draw`, while the swap requests below call
    // `DI.Net.send` directly.
    const answer = await DI.ModelMgr.ModelSummon.draw(new RequestSummonOnce({ poolRefId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.SAGE_SUMMON, answer);
  }

  async CmdSummonTenTimesReqMsg(poolRefId: number): Promise<void> {
    const answer = await DI.ModelMgr.ModelSummon.draw(new RequestSummonTenTimes({ poolRefId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.SAGE_SUMMON_TEN, answer);
  }

  async CmdSageRecordListReqMsg(type: SageRecordType): Promise<void> {
    // The request takes the numeric id of the shop, which is looked up by its key. The `!` relies
    // on `shopLabelRef` having a row `sage`.
    const { id } = DI.Ref.RefMgrshopLabelRef.getRef('key', 'sage')!;
    const answer = await DI.ModelMgr.ModelGameCopyExpedition.CmdShopRecordListReqMsg(id, type);
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.SAGE_RECORD, answer);
  }

  // ---- Hero swaps

  /** Requests a swap that the player has neither confirmed nor cancelled. */
  async CmdMonsterSwapInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestMonsterSwapInfo());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.SAGE_CONVERT_INFO, answer);
  }

  /** Pays for a preview of the hero that would replace this one. */
  async CmdMonsterSwapPreviewReqMsg(monsterUniqueId: Int64): Promise<void> {
    const answer = await DI.Net.send(new RequestMonsterSwapPreview({ monsterUniqueId }));
    if (!answer) return;
    // Played only once an answer is there, so a preview that fails stays silent.
    DI.CtrlMgr.CtrlAudio.playSound('sound_herogain');
    DI.DIEvent.dispatchEvent(DIEventType.SAGE_CONVERT_PREVIEW, answer);
  }

  /**
   * Ends a pending swap: true accepts the previewed hero, false drops it. Both cases raise the
   * same event, so a listener that has to tell them apart must look into the answer. The tip comes
   * after the event, when listeners have been notified.
   */
  async CmdMonsterSwapReqMsg(isConfirm: boolean): Promise<void> {
    const answer = await DI.Net.send(new RequestMonsterSwap({ isConfirm }));
    if (!answer) return;
    DI.DIEvent.dispatchEvent(DIEventType.SAGE_CONVERT, answer);
    DI.showTipFW(isConfirm ? '置换成功' : '取消成功');
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSage: ModelSage;
  }
}
