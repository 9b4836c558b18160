import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdGoods,
  CmdMonsterEquipmentCastingResetRspMsg,
  CmdMonsterSelectInfoRspMsg,
  CmdMonsterSplitPreviewRspMsg,
  CmdMonsterStarMaterial,
  CmdMonsterVO,
} from '#app/generated/messages';
import {
  RequestMonsterAddMaxCount,
  RequestMonsterCampAlter,
  RequestMonsterCardSplit,
  RequestMonsterCasteUp,
  RequestMonsterEquipmentCastingLevelUp,
  RequestMonsterEquipmentCastingReset,
  RequestMonsterEquipmentCastingUnlock,
  RequestMonsterEquipRefineAttrReforge,
  RequestMonsterEquipRefineLvUp,
  RequestMonsterEquipRefineReset,
  RequestMonsterLevelUp,
  RequestMonsterLock,
  RequestMonsterSelectInfo,
  RequestMonsterSplit,
  RequestMonsterSplitPreview,
  RequestMonsterStarUp,
  RequestMonsterTacticsForget,
  RequestMonsterTacticsLevelUp,
  RequestMonsterTacticsOn,
  RequestMonsterTalentLevelUp,
  RequestMonsterTalentReplace,
  RequestMonsterTalentUnlock,
  RequestTacticalGradeUp,
  RequestTacticalLevelUp,
} from '#app/generated/requests';
import { type Done, sendOnce } from '#app/net/send-once';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { RequestMsg } from '#framework/proto/request-msg';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.HERO_STAR_UP]: [heroId: Int64];
    [DIEventType.HERO_SPLIT]: [];
    [DIEventType.HERO_CARD_SPLIT]: [];
  }
}

/**
 * Requests for single heroes. The records in the cache are updated by the server's messages, so screens listen to
 * those.
 *
 * ```ts
 * if (await DI.ModelMgr.ModelHero.cmdMonsterLevelUpReqMsg(hero.monsterUniqueId, 1)) this.playLevelUp();
 * ```
 */
export class HeroRequests extends ModelBehavior {
  // ---- Growth

  /** @param levels - number of levels to gain */
  cmdMonsterLevelUpReqMsg(monsterUniqueId: Int64, levels: number): Promise<Done> {
    return ask(new RequestMonsterLevelUp({ monsterUniqueId, level: levels }));
  }

  /** Adds a star to a hero. Shows the returned goods, then a comparison with the state before. */
  async cmdMonsterStarUpReqMsg(
    monsterUniqueId: Int64,
    mainStuff: CmdMonsterStarMaterial[],
    stuff: CmdMonsterStarMaterial[],
  ): Promise<Done> {
    const before = copyOf(monsterUniqueId);
    const answer = await sendOnce(new RequestMonsterStarUp({ monsterUniqueId, mainStuff, stuff }));
    if (!answer) return undefined;
    DI.showTipFW('升星成功');
    DI.CtrlMgr.CtrlAudio.playSound('sound_star');
    DI.DIEvent.dispatchEvent(DIEventType.HERO_STAR_UP, monsterUniqueId);
    const goods = answer.reward?.tlCmdGoods ?? [];
    if (goods.length) afterReward(goods, () => showGrowth('UpStarStarUpTip', before));
    else showGrowth('UpStarStarUpTip', before);
    return true;
  }

  /** Raises a hero's rank and shows a comparison with the state before. */
  async cmdMonsterCasteUpReqMsg(monsterUniqueId: Int64): Promise<Done> {
    const before = copyOf(monsterUniqueId);
    const done = await ask(new RequestMonsterCasteUp({ monsterUniqueId }));
    if (done) showGrowth('UpStarCasteUpTip', before);
    return done;
  }

  /** Changes the hero's camp, from 1 to 5. */
  reqHeroChangeCamp(monsterUniqueId: Int64, camp: number): Promise<Done> {
    return ask(new RequestMonsterCampAlter({ monsterUniqueId, camp }));
  }

  // ---- Storage and dismissal

  /** Adds five slots for heroes. */
  async cmdMonsterAddMaxCountReqMsg(): Promise<Done> {
    const done = await ask(new RequestMonsterAddMaxCount());
    if (done) DI.CtrlMgr.CtrlTip.showTipBag(`${FW.G_W('扩充成功，背包上限')}+5`);
    return done;
  }

  /** Toggles a hero's lock. Locked heroes can't be consumed by mistake. */
  async cmdMonsterLockReqMsg(monsterUniqueId: Int64): Promise<Done> {
    return (await sendOnce(new RequestMonsterLock({ monsterUniqueId }))) && true;
  }

  /** Requests a preview of the rewards for dismissing heroes. */
  async CmdMonsterSplitPreviewReqMsg(
    monsterUniqueId: Int64[],
  ): Promise<CmdMonsterSplitPreviewRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMonsterSplitPreview({ monsterUniqueId }));
    this.log('[CmdMonsterSplitPreviewReqMsg]', answer);
    return answer;
  }

  async CmdMonsterSplitReqMsg(monsterUniqueId: Int64[]): Promise<Done> {
    const answer = await sendOnce(new RequestMonsterSplit({ monsterUniqueId }));
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.HERO_SPLIT);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    return true;
  }

  /** Splits fragments of heroes into other goods. */
  async CmdMonsterCardSplitReqMsg(refId: number, number: number): Promise<Done> {
    const answer = await sendOnce(new RequestMonsterCardSplit({ refId, number }));
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.HERO_CARD_SPLIT);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    return true;
  }

  /** Requests the record of any player's hero. */
  async cmdMonsterSelectInfoReqMsg(
    monsterUniqueId: Int64,
    playerId: Int64,
  ): Promise<CmdMonsterSelectInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMonsterSelectInfo({ monsterUniqueId, playerId }));
    this.log('CmdMonsterSelectInfoReqMsg', answer);
    return answer;
  }

  // ---- Books and talents

  cmdMonsterTacticsOnReqMsg(monsterId: Int64, site: number, tacticsRefId: number): Promise<Done> {
    return askFor('领悟成功', new RequestMonsterTacticsOn({ monsterId, site, tacticsRefId }));
  }

  cmdMonsterTacticsLevelUpReqMsg(monsterId: Int64, site: number): Promise<Done> {
    return askFor('升级成功', new RequestMonsterTacticsLevelUp({ monsterId, site }));
  }

  cmdMonsterTacticsForgetReqMsg(monsterId: Int64, site: number): Promise<Done> {
    return askFor('遗忘成功', new RequestMonsterTacticsForget({ monsterId, site }));
  }

  /** Raises the level of a talent. The names of this request and the next one are swapped in the protocol. */
  cmdMonsterTalentUnlockReqMsg(monsterId: Int64, site: number): Promise<Done> {
    return askFor('操作成功', new RequestMonsterTalentLevelUp({ monsterId, site }));
  }

  /** Activates a talent. */
  CmdMonsterTalentLevelUpReqMsg(monsterId: Int64, site: number, talentRefId: number): Promise<Done> {
    return askFor('天赋激活成功', new RequestMonsterTalentUnlock({ monsterId, site, talentRefId }));
  }

  CmdMonsterTalentReplaceReqMsg(monsterId: Int64, site: number, talentRefId: number): Promise<Done> {
    return askFor('替换成功', new RequestMonsterTalentReplace({ monsterId, site, talentRefId }));
  }

  // ---- Smelting and refining

  /** Unlocks smelting for a slot and shows the goods that the consumed heroes return. */
  async CmdMonsterEquipmentCastingUnlockReqMsg(
    monsterUniqueId: Int64,
    type: number,
    stuff: CmdMonsterStarMaterial[],
  ): Promise<void> {
    const answer = await DI.Net.send(
      new RequestMonsterEquipmentCastingUnlock({ monsterUniqueId, type, stuff }),
    );
    if (!answer) return;
    this.log('CmdMonsterEquipmentCastingUnlockRspMsg', answer);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }

  CmdMonsterEquipmentCastingLevelUpReqMsg(monsterUniqueId: Int64, type: number): Promise<Done> {
    return ask(new RequestMonsterEquipmentCastingLevelUp({ monsterUniqueId, type }));
  }

  /** @param type - the slot to reset. Default: all */
  async CmdMonsterEquipmentCastingResetReqMsg(
    monsterUniqueId: Int64,
    resetType: number,
    type?: number,
  ): Promise<CmdMonsterEquipmentCastingResetRspMsg | undefined> {
    const body = { monsterUniqueId, resetType, ...(type !== undefined && { type }) };
    const answer = await DI.Net.send(new RequestMonsterEquipmentCastingReset(body));
    this.log('CmdMonsterEquipmentCastingResetReqMsg', answer);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer?.reward?.tlCmdGoods);
    return answer;
  }

  /**
   * Tries to refine a piece. Resolves to `undefined` if that fails or the server refuses.
   *
   * @param lucky - option for a lucky item; 0 for none
   */
  async requestEquipRefineLvUp(monsterUniqueId: Int64, type: number, lucky: number): Promise<Done> {
    const answer = await DI.Net.send(new RequestMonsterEquipRefineLvUp({ monsterUniqueId, type, lucky }));
    if (answer && !answer.success) DI.showTipFW('精炼失败');
    return answer?.success || undefined;
  }

  /** @param tempPropertyIndex - indices of the attributes, from 0 */
  requestEquipWash(monsterUniqueId: Int64, type: number, tempPropertyIndex: number[]): Promise<Done> {
    const request = new RequestMonsterEquipRefineAttrReforge({ monsterUniqueId, type, tempPropertyIndex });
    return askFor('洗炼成功', request);
  }

  /** Resets the refining of a piece and shows the core that is returned. */
  async requestEquipRefineReset(monsterUniqueId: Int64, type: number): Promise<Done> {
    const answer = await DI.Net.send(new RequestMonsterEquipRefineReset({ monsterUniqueId, type }));
    if (!answer) return undefined;
    const core = DI.CacheMgr.getCmdEquipRefineCoreVO(answer.returnCoreId);
    if (core) DI.CtrlMgr.CtrlTip.showRewardGet([{ refId: core.refId, number: 1 }]);
    return true;
  }

  // ---- Arrays, which apply to whole teams

  async reqTacticalLevelUp(refId: number): Promise<Done> {
    return (await sendOnce(new RequestTacticalLevelUp({ refId }))) && true;
  }

  async reqTacticalGradeUp(refId: number): Promise<Done> {
    return (await sendOnce(new RequestTacticalGradeUp({ refId }))) && true;
  }
}

async function ask<Answer>(request: RequestMsg<unknown, Answer>): Promise<Done> {
  return (await DI.Net.send(request)) ? true : undefined;
}

/** Sends a request and shows a tip on success. */
async function askFor<Answer>(tip: string, request: RequestMsg<unknown, Answer>): Promise<Done> {
  const done = await ask(request);
  if (done) DI.showTipFW(tip);
  return done;
}

/** Returns a copy of a hero's current record. */
function copyOf(heroId: Int64): CmdMonsterVO | undefined {
  return Func.deepClone(DI.CacheMgr.getCmdMonsterVO(heroId));
}

async function showGrowth(
  screen: 'UpStarStarUpTip' | 'UpStarCasteUpTip',
  before: CmdMonsterVO | undefined,
): Promise<void> {
  const controller = await DI.CtrlMgr.getCtrlUpStar();
  controller?.[screen].load(before);
}

/** Shows rewards, and calls back once after the player has closed them. */
function afterReward(goods: readonly CmdGoods[], then: () => void): void {
  const { rewardGet } = DI.CtrlMgr.CtrlTip;
  rewardGet.setReleaseCallBack(null, () => {
    rewardGet.setReleaseCallBack(null, null);
    then();
  });
  DI.CtrlMgr.CtrlTip.showRewardGet(goods);
}
