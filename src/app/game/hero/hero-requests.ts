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
 * All that the server is asked to do with single heroes. The records change by themselves: whoever shows them listens
 * for that.
 *
 * ```ts
 * if (await DI.ModelMgr.ModelHero.cmdMonsterLevelUpReqMsg(hero.monsterUniqueId, 1)) this.playLevelUp();
 * ```
 */
export class HeroRequests extends ModelBehavior {
  // ---- Growing

  /** @param levels - how many levels he gains */
  cmdMonsterLevelUpReqMsg(monsterUniqueId: Int64, levels: number): Promise<Done> {
    return ask(new RequestMonsterLevelUp({ monsterUniqueId, level: levels }));
  }

  /** Gives a hero another star and shows what has become of him, after the goods that come back from the material. */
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

  /** Raises a hero's rank and shows what has become of him. */
  async cmdMonsterCasteUpReqMsg(monsterUniqueId: Int64): Promise<Done> {
    const before = copyOf(monsterUniqueId);
    const done = await ask(new RequestMonsterCasteUp({ monsterUniqueId }));
    if (done) showGrowth('UpStarCasteUpTip', before);
    return done;
  }

  /** Lets him count as another camp, 1 to 5. */
  reqHeroChangeCamp(monsterUniqueId: Int64, camp: number): Promise<Done> {
    return ask(new RequestMonsterCampAlter({ monsterUniqueId, camp }));
  }

  // ---- Keeping and dismissing

  /** Makes room for five more heroes. */
  async cmdMonsterAddMaxCountReqMsg(): Promise<Done> {
    const done = await ask(new RequestMonsterAddMaxCount());
    if (done) DI.CtrlMgr.CtrlTip.showTipBag(`${FW.G_W('扩充成功，背包上限')}+5`);
    return done;
  }

  /** Locks a hero, so that he is not used up by mistake, or unlocks him: the server turns the lock over each time. */
  async cmdMonsterLockReqMsg(monsterUniqueId: Int64): Promise<Done> {
    return (await sendOnce(new RequestMonsterLock({ monsterUniqueId }))) && true;
  }

  /** Asks what dismissing heroes would yield. */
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

  /** The same for fragments of heroes. */
  async CmdMonsterCardSplitReqMsg(refId: number, number: number): Promise<Done> {
    const answer = await sendOnce(new RequestMonsterCardSplit({ refId, number }));
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.HERO_CARD_SPLIT);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    return true;
  }

  /** Asks for the record of anybody's hero. */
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

  /** Raises the level of a talent. The server calls this and the next one the other way round. */
  cmdMonsterTalentUnlockReqMsg(monsterId: Int64, site: number): Promise<Done> {
    return askFor('操作成功', new RequestMonsterTalentLevelUp({ monsterId, site }));
  }

  /** Gives a hero a talent. */
  CmdMonsterTalentLevelUpReqMsg(monsterId: Int64, site: number, talentRefId: number): Promise<Done> {
    return askFor('天赋激活成功', new RequestMonsterTalentUnlock({ monsterId, site, talentRefId }));
  }

  CmdMonsterTalentReplaceReqMsg(monsterId: Int64, site: number, talentRefId: number): Promise<Done> {
    return askFor('替换成功', new RequestMonsterTalentReplace({ monsterId, site, talentRefId }));
  }

  // ---- Smelting and refining what he wears

  /** Opens a piece's smelting and shows what comes back from the heroes that were used up. */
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

  /** @param type - the piece to take back; all of them without it */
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
   * Tries to refine a piece. It can fail: then nothing is given, as when it was refused.
   *
   * @param lucky - what the player adds for luck, 0 for nothing
   */
  async requestEquipRefineLvUp(monsterUniqueId: Int64, type: number, lucky: number): Promise<Done> {
    const answer = await DI.Net.send(new RequestMonsterEquipRefineLvUp({ monsterUniqueId, type, lucky }));
    if (answer && !answer.success) DI.showTipFW('精炼失败');
    return answer?.success || undefined;
  }

  /** @param tempPropertyIndex - the places of the attributes that were rolled for the piece, from 0 */
  requestEquipWash(monsterUniqueId: Int64, type: number, tempPropertyIndex: number[]): Promise<Done> {
    const request = new RequestMonsterEquipRefineAttrReforge({ monsterUniqueId, type, tempPropertyIndex });
    return askFor('洗炼成功', request);
  }

  /** Takes back the refining of a piece and shows the core that it leaves. */
  async requestEquipRefineReset(monsterUniqueId: Int64, type: number): Promise<Done> {
    const answer = await DI.Net.send(new RequestMonsterEquipRefineReset({ monsterUniqueId, type }));
    if (!answer) return undefined;
    const core = DI.CacheMgr.getCmdEquipRefineCoreVO(answer.returnCoreId);
    if (core) DI.CtrlMgr.CtrlTip.showRewardGet([{ refId: core.refId, number: 1 }]);
    return true;
  }

  // ---- Arrays, which stand behind whole teams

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

/** Asks for something, and tells the player when it is done. */
async function askFor<Answer>(tip: string, request: RequestMsg<unknown, Answer>): Promise<Done> {
  const done = await ask(request);
  if (done) DI.showTipFW(tip);
  return done;
}

/** A hero as he is now. */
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

/** Shows goods, and does something once when the player has seen them. */
function afterReward(goods: readonly CmdGoods[], then: () => void): void {
  const { rewardGet } = DI.CtrlMgr.CtrlTip;
  rewardGet.setReleaseCallBack(null, () => {
    rewardGet.setReleaseCallBack(null, null);
    then();
  });
  DI.CtrlMgr.CtrlTip.showRewardGet(goods);
}
