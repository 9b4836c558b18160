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
    /** A hero has another bead, or one less. */
    [DIEventType.JEWEL_SWITCH_OR_UNLOAD]: [guard: CmdPreciousBeadGuardInfo];
  }
}

/** What the server is asked to do with beads. Records change by themselves. */
export class BeadRequests extends ModelBehavior {
  /** The guards of heroes as the server told of them last. */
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

  /** @param buy - pays with what the player has agreed to instead of charms */
  async requestExplore(
    type: CmdPreciousBeadExploreType,
    buy: boolean,
  ): Promise<CmdPreciousBeadStartExploreRspMsg | undefined> {
    const { ModelSummon } = DI.ModelMgr;
    const answer = await ModelSummon.draw(new RequestPreciousBeadStartExplore({ type, buy }));
    if (answer) await ModelSummon.showDrawn(answer.reward.tlCmdGoods, false);
    return answer;
  }

  // ---- Taking apart, and making better ones

  async requestResolveJewel(beadUniqueId: Int64): Promise<Done> {
    return shown(await sendOnce(new RequestPreciousBeadResolve({ beadUniqueId })));
  }

  /** What the player chose last when he took many apart. */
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

  // ---- The guard of a hero

  /** Without a request; nothing while the server has not told of him. */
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

  /** Sets a bead into a place of a hero, or takes off the one that lies there. */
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

  /** @param beadCost - the beads that are used up for it */
  async requestEnhacneJewel(beadUniqueId: Int64, beadCost: Int64[]): Promise<Done> {
    return told(await sendOnce(new RequestPreciousBeadEnhance({ beadUniqueId, beadCost })), '强化成功');
  }

  async requestSmeltJewel(beadUniqueId: Int64): Promise<Done> {
    return told(await sendOnce(new RequestPreciousBeadSmelt({ beadUniqueId })), '宝珠神炼完成');
  }

  /** Locks a bead, or opens its lock. */
  async requestLockJewel(beadUniqueId: Int64): Promise<Done> {
    const lockType = DI.CacheMgr.getCmdPreciousBeadVO(beadUniqueId)?.lock ? unlock : lock;
    return (await sendOnce(new RequestPreciousBeadLock({ beadUniqueId, lockType }))) && true;
  }

  /** One bead is used up, and an attribute of it takes the place of one of the other. */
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

/** Shows what the player got. */
function shown(answer: { reward: { tlCmdGoods: Goods[] } } | undefined, concat = true): Done {
  if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods, undefined, concat);
  return answer && true;
}

function told(answer: object | undefined, words: string): Done {
  if (answer) DI.showTipFW(words);
  return answer && true;
}
