import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type CmdPreciousBeadExploreType, CmdPreciousBeadOperateType } from '#app/generated/enums';
import type {
  CmdPreciousBeadExploreInfoRspMsg,
  CmdPreciousBeadExploreRecordRspMsg,
  CmdPreciousBeadGuardInfo,
  CmdPreciousBeadOneKeyResolveInfoRspMsg,
  CmdPreciousBeadStartExploreRspMsg,
} from '#app/generated/messages';
import {
  RequestPreciousBeadCompound,
  RequestPreciousBeadEnhance,
  RequestPreciousBeadExploreInfo,
  RequestPreciousBeadExploreRecord,
  RequestPreciousBeadGuardInfo,
  RequestPreciousBeadInherit,
  RequestPreciousBeadLock,
  RequestPreciousBeadOneKeyCompound,
  RequestPreciousBeadOneKeyResolve,
  RequestPreciousBeadOneKeyResolveInfo,
  RequestPreciousBeadOperate,
  RequestPreciousBeadResolve,
  RequestPreciousBeadSmelt,
  RequestPreciousBeadStartExplore,
} from '#app/generated/requests';
import { type Done, sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';

const [lock, unlock] = [1, 2];

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A bead was put on a hero, or taken off. */
    [DIEventType.JEWEL_SWITCH_OR_UNLOAD]: [guard: CmdPreciousBeadGuardInfo];
  }
}

/** Requests that change beads. The server then updates the records. */
export class BeadRequests extends ModelBehavior {
  /** Cached guards, by hero id. */
  readonly #guards = new Map<Int64, CmdPreciousBeadGuardInfo>();

  override async exit(): Promise<void> {
    await super.exit();
    this.#guards.clear();
  }

  // ---- Exploring

  async requestExploreInfo(): Promise<CmdPreciousBeadExploreInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPreciousBeadExploreInfo({}));
  }

  async requestExploreRecord(): Promise<CmdPreciousBeadExploreRecordRspMsg | undefined> {
    return DI.Net.send(new RequestPreciousBeadExploreRecord({}));
  }

  /** @param buy - pays with diamonds instead of charms, after the player has agreed */
  async requestExplore(
    type: CmdPreciousBeadExploreType,
    buy: boolean,
  ): Promise<CmdPreciousBeadStartExploreRspMsg | undefined> {
    const { ModelSummon } = DI.ModelMgr;
    const answer = await ModelSummon.draw(new RequestPreciousBeadStartExplore({ type, buy }));
    if (answer) await ModelSummon.showDrawn(answer.reward.tlCmdGoods, false);
    return answer;
  }

  // ---- Taking apart and combining

  async requestResolveJewel(beadUniqueId: Int64): Promise<Done> {
    return shown(await sendOnce(new RequestPreciousBeadResolve({ beadUniqueId })));
  }

  /** Loads the selection with which the player last took apart many beads. */
  async requestResolveJewelOneKeyInfo(): Promise<CmdPreciousBeadOneKeyResolveInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPreciousBeadOneKeyResolveInfo({}));
  }

  async requestResolveJewelAll(
    beadType: number[],
    orderType: number[],
    saveExcellent: boolean,
  ): Promise<Done> {
    const request = new RequestPreciousBeadOneKeyResolve({ beadType, orderType, saveExcellent });
    return shown(await sendOnce(request));
  }

  async requestCompoundJewel(beadUniqueIds: Int64[]): Promise<Done> {
    return shown(await sendOnce(new RequestPreciousBeadCompound({ beadUniqueIds })));
  }

  async requestOneKeyCompoundJewel(): Promise<Done> {
    return shown(await sendOnce(new RequestPreciousBeadOneKeyCompound({})), false);
  }

  // ---- Guard: the beads that a hero wears

  /** Returns the cached guard of a hero, or `undefined` if it hasn't been loaded yet. */
  knownGuard(monsterUniqueId: Int64): CmdPreciousBeadGuardInfo | undefined {
    return this.#guards.get(monsterUniqueId);
  }

  async requestHeroJewelInfo(
    monsterUniqueId: Int64,
    callback?: (guard: CmdPreciousBeadGuardInfo) => void,
  ): Promise<CmdPreciousBeadGuardInfo | undefined> {
    const answer = await DI.Net.send(new RequestPreciousBeadGuardInfo({ monsterUniqueId }));
    if (!answer) return undefined;
    this.#guards.set(monsterUniqueId, answer.guardInfo);
    callback?.(answer.guardInfo);
    return answer.guardInfo;
  }

  /** Puts a bead into a hero's slot, or takes off the one in it. */
  async requestSwitchOrUnloadJewel(
    type: CmdPreciousBeadOperateType,
    monsterUniqueId: Int64,
    slot: number,
    beadUniqueId?: Int64,
  ): Promise<CmdPreciousBeadGuardInfo | undefined> {
    const isSet = type === CmdPreciousBeadOperateType.BEAD_LOAD && !!beadUniqueId;
    const request = { type, monsterUniqueId, slot, ...(isSet && { beadUniqueId }) };
    const answer = await sendOnce(new RequestPreciousBeadOperate(request));
    if (!answer) return undefined;
    this.#guards.set(monsterUniqueId, answer.guardInfo);
    DI.DIEvent.dispatchEvent(DIEventType.JEWEL_SWITCH_OR_UNLOAD, answer.guardInfo);
    return answer.guardInfo;
  }

  /** @param beadCost - ids of the beads that are used up */
  async requestEnhacneJewel(beadUniqueId: Int64, beadCost: Int64[]): Promise<Done> {
    return told(await sendOnce(new RequestPreciousBeadEnhance({ beadUniqueId, beadCost })), '强化成功');
  }

  async requestSmeltJewel(beadUniqueId: Int64): Promise<Done> {
    return told(await sendOnce(new RequestPreciousBeadSmelt({ beadUniqueId })), '宝珠神炼完成');
  }

  /** Locks a bead, or unlocks it. */
  async requestLockJewel(beadUniqueId: Int64): Promise<Done> {
    const lockType = DI.CacheMgr.getCmdPreciousBeadVO(beadUniqueId)?.lock ? unlock : lock;
    return (await sendOnce(new RequestPreciousBeadLock({ beadUniqueId, lockType }))) && true;
  }

  /** Replaces an attribute of one bead with an attribute of another bead, which is used up. */
  async requestExtendJewel(
    inheritBeadUniqueId: Int64,
    inheritAttributeRefId: number,
    acceptBeadUniqueId: Int64,
    acceptAttributeRefId: number,
  ): Promise<Done> {
    const request = { inheritBeadUniqueId, inheritAttributeRefId, acceptBeadUniqueId, acceptAttributeRefId };
    return (await sendOnce(new RequestPreciousBeadInherit(request))) && true;
  }
}

/** Shows the reward of an answer. */
function shown(answer: { reward: { tlCmdGoods: Goods[] } } | undefined, concat = true): Done {
  if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods, undefined, concat);
  return answer && true;
}

function told(answer: object | undefined, words: string): Done {
  if (answer) DI.showTipFW(words);
  return answer && true;
}
