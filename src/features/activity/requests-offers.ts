import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RechargeType } from '#app/enum/recharge';
import type { CmdRechargeTypeInfoRspMsg, CmdRechargeTypeTakeRewardRspMsg } from '#app/generated/messages';
import { RequestRechargeTypeInfo, RequestRechargeTypeTakeReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefMgrBase } from '#app/ref/ref-mgr-base';
import type { RechargeRow } from '#app/ref/rows/recharge';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's purchases of a kind of offer were updated. */
    [DIEventType.RECHARGE_TYPE_INFO_CHANGE]: [type: number];
  }
}

/** Permanent offers. Each kind is a row of `rechargeRef`, and has a table of its own. */
export class OfferRequests extends ModelBehavior {
  readonly #purchases = new Map<number, CmdRechargeTypeInfoRspMsg>();
  /** Id of the player whose purchases are cached. */
  #buyer: Int64 | undefined;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    const playerId = DI.CacheMgr.getCmdPlayer()?.playerId;
    if (playerId !== this.#buyer) this.#purchases.clear();
    this.#buyer = playerId;
    await DI.Ref.preload('rechargeTypeRef_201', 'rechargeConfigRef');
  }

  /** Returns the table of a kind of offer. `undefined` for an unknown kind. `rechargeRef` has to be loaded before. */
  getActivityRefWithKey(key: string): RefMgrBase<RechargeRow> | undefined {
    return tableOf(DI.Ref.RefMgrrechargeRef.getRef('key', key));
  }

  async getActivityRefWithKeyAsync(key: string): Promise<RefMgrBase<RechargeRow> | undefined> {
    return tableOf(await DI.Ref.RefMgrrechargeRef.getRefAsync('key', key));
  }

  /** Price of a product from `payChannelRef`. For products that it lacks, the number in their id: 68 for "pay_68". */
  getRechargeAmount(goodsId: string): number | undefined {
    const price = DI.Ref.RefMgrpayChannelRef.getRef('key', goodsId)?.price;
    const [digits] = /\d+/.exec(goodsId) ?? [];
    return price ?? (digits ? Number(digits) : undefined);
  }

  /** Whether the player's level is high enough for limited-time packs. */
  checkShowFlashSale(): boolean {
    const levels = DI.Ref.findSetting('rechargeConfigRef', 'limitedTimeBuyLabelLevel');
    return (DI.CacheMgr.getCmdPlayer()?.level ?? 0) >= (levels?.[1] ?? Number.POSITIVE_INFINITY);
  }

  // ---- Purchases

  /** `null` until it was requested. */
  getCacheCmdRechargeTypeInfo(type: number): CmdRechargeTypeInfoRspMsg | null {
    return this.#purchases.get(type) ?? null;
  }

  async requestCmdRechargeTypeInfo(type: number): Promise<CmdRechargeTypeInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestRechargeTypeInfo({ type }));
    if (!answer) return undefined;
    this.#purchases.set(answer.info.type, answer);
    DI.DIEvent.dispatchEvent(DIEventType.RECHARGE_TYPE_INFO_CHANGE, answer.info.type);
    return answer;
  }

  /** Claims a free offer. The caller shows the reward. */
  async requestCmdRechargeTypeTakeReward(
    refId: number,
    type: number,
  ): Promise<CmdRechargeTypeTakeRewardRspMsg | undefined> {
    const answer = await sendOnce(new RequestRechargeTypeTakeReward({ refId, type }));
    if (!answer) return undefined;
    const known = this.#purchases.get(type);
    if (known) known.info = answer.info;
    DI.DIEvent.dispatchEvent(DIEventType.RECHARGE_TYPE_INFO_CHANGE, type);
    return answer;
  }

  /** Whether the player has a privilege card. `refId` is a `PrivilegeType`. */
  async getHasPrivilegeBuy(refId: number, refresh = false): Promise<boolean> {
    const type = DI.Ref.RefMgrrechargeRef.getRef('key', RechargeType.Privilege)?.refId;
    if (!type) return false;
    const known = refresh ? undefined : this.#purchases.get(type);
    const { info } = known ?? (await this.requestCmdRechargeTypeInfo(type)) ?? {};
    return !!info?.buyInfo.some(card => card.refId === refId && card.count > 0);
  }
}

function tableOf(kind: { refId: number } | undefined): RefMgrBase<RechargeRow> | undefined {
  return kind && DI.Ref[`RefMgrrechargeTypeRef_${kind.refId}` as 'RefMgrrechargeTypeRef_201'];
}
