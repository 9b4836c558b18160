import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { altarPoolId, crazyThousandPoolId, ePOOL_PRICE } from '#app/enum/summon';
import type {
  CmdGoods,
  CmdGoodsList,
  CmdSummonOnceRspMsg,
  CmdSummonPoolInfo,
  CmdSummonTenTimesRspMsg,
  CmdSummonVO,
} from '#app/generated/messages';
import {
  RequestSummonFreeTime,
  RequestSummonInfo,
  RequestSummonOnce,
  RequestSummonTenTimes,
} from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { CrazyThousand } from './crazy-thousand';
import { DrawFlow, toGoods } from './draw-flow';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The free draws of the common (`N`) or rare (`S`) pool have loaded. */
    [DIEventType.SUMMON_REFRESH_TIME_N]: [slot: number, pool: CmdSummonPoolInfo];
    [DIEventType.SUMMON_REFRESH_TIME_S]: [slot: number, pool: CmdSummonPoolInfo];
  }
}

/**
 * Draws heroes, and knows the number of free draws. Draws of other features use {@link DrawFlow}.
 *
 * ```ts
 * await DI.ModelMgr.ModelSummon.CmdSummonTenTimesReqMsg(SUMMON_TYPE_SUPER); // The answer opens the cards.
 * ```
 */
export class ModelSummon extends modelOf({ road: DrawFlow, crazyThousand: CrazyThousand }) {
  declare static readonly instance: ModelSummon;

  /** Remaining free draws of the common and the rare pool. */
  freeTime0 = 0;
  freeTime1 = 0;
  /** Other goods from draws. Shown after the heroes. */
  spGoodsList: CmdGoods[] = [];

  override async exit(): Promise<void> {
    await super.exit();
    this.freeTime0 = 0;
    this.freeTime1 = 0;
    this.spGoodsList = [];
  }

  // ---- Recruitment: results with cards and a button to draw again

  async CmdSummonOnceReqMsg(poolRefId: number): Promise<void> {
    if (!this.hasRoomForHeroes(1)) return;
    const answer = await this.draw(new RequestSummonOnce({ poolRefId }));
    if (!answer?.item) return;
    const summon = await DI.CtrlMgr.getCtrlSummon();
    summon?.showOne(poolRefId, answer.item);
    this.keepSpecialGoods(answer.resolveReward);
    await this.CmdSummonFreeTimeReqMsg();
  }

  /** @param index - queue for the draws of the thousand-draw event */
  async CmdSummonTenTimesReqMsg(poolRefId: number, index?: number): Promise<void> {
    const isEvent = poolRefId === crazyThousandPoolId;
    if (!isEvent && !this.hasRoomForHeroes(10)) return;
    const answer = await this.draw(new RequestSummonTenTimes({ poolRefId, index }));
    if (!answer) return;
    if (isEvent) this.takeTenDrawn(answer.item, index);
    const summon = await DI.CtrlMgr.getCtrlSummon();
    if (this.PASS_MOVIE || isEvent || this.indexOfNextCard(answer.item) < 0) {
      summon?.showTen(poolRefId, answer.item);
    } else {
      summon?.single.load([poolRefId, answer.item, 0]);
    }
    if (!isEvent) this.keepSpecialGoods(answer.resolveReward);
    await this.CmdSummonFreeTimeReqMsg();
  }

  /** Returns whether `count` more heroes fit. If not, offers to extend the limit. */
  hasRoomForHeroes(count: number): boolean {
    const { maxMonsterCount = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    const room = maxMonsterCount - DI.ModelMgr.ModelHero.getAllCmdHero().length;
    if (room < count) DI.CtrlMgr.CtrlHero.heroAddBox.load();
    return room >= count;
  }

  /** Returns the price of `count` draws, in points or vouchers. */
  priceOfDraws(poolRefId: number, count: number): Goods {
    const pool = DI.Ref.RefMgrpoolInfoRef.getRef('refId', poolRefId)!;
    const isPaidInPoints = pool.type === ePOOL_PRICE.FRIEND || pool.type === ePOOL_PRICE.SCORE;
    const [{ refId, number }] = isPaidInPoints ? pool.oncePrice : pool.callVoucher;
    return { refId, number: number * count };
  }

  private keepSpecialGoods(goods: CmdGoodsList | null | undefined): void {
    this.spGoodsList.push(...(goods?.tlCmdGoods ?? []));
  }

  /** Shows the other goods from draws. Returns whether there were any. */
  showSpecialGoods(): boolean {
    const goods = this.spGoodsList;
    this.spGoodsList = [];
    DI.CtrlMgr.CtrlTip.showRewardSpGet(goods);
    return goods.length > 0;
  }

  // ---- Other pools: results without a button to draw again

  CmdSummonOnceReqMsgById(poolRefId: number): Promise<CmdSummonOnceRspMsg | undefined> {
    return this.requestCmdSummonOnceReqMsg(poolRefId);
  }

  CmdSummonTenTimesReqMsgById(poolRefId: number): Promise<CmdSummonTenTimesRspMsg | undefined> {
    return this.drawTen(poolRefId, undefined, poolRefId !== altarPoolId);
  }

  async requestCmdSummonOnceReqMsg(poolRefId: number): Promise<CmdSummonOnceRspMsg | undefined> {
    const answer = await this.draw(new RequestSummonOnce({ poolRefId }));
    if (answer) this.afterDraw(poolRefId, answer.item ? [answer.item] : [], true);
    return answer;
  }

  requestCmdSummonTenTimesReqMsg(
    poolRefId: number,
    index?: number,
  ): Promise<CmdSummonTenTimesRspMsg | undefined> {
    return this.drawTen(poolRefId, index, false);
  }

  private async drawTen(poolRefId: number, index: number | undefined, concat: boolean) {
    const answer = await this.draw(new RequestSummonTenTimes({ poolRefId, index }));
    if (answer) this.afterDraw(poolRefId, answer.item, concat);
    return answer;
  }

  private afterDraw(poolRefId: number, drawn: readonly CmdSummonVO[], concat: boolean): void {
    void this.showDrawn(drawn.map(toGoods), concat);
    void this.CmdSummonFreeTimeReqMsgById(poolRefId);
    if (poolRefId !== altarPoolId) return;
    const { ModelTreasurePavilion } = DI.ModelMgr;
    ModelTreasurePavilion.CmdSummonInfoReqMsg();
    if (drawn.length > 1) ModelTreasurePavilion.CmdSummonDragonSoulRecordReqMsg(2);
  }

  // ---- Free draws

  /** Loads the number of free draws. Returns whether the server answered. */
  async CmdSummonFreeTimeReqMsg(): Promise<boolean> {
    await DI.Ref.preload('poolInfoRef');
    const answer = await DI.Net.send(new RequestSummonInfo());
    if (!answer) return false;
    const [best, common] = answer.info;
    this.freeTime0 = freeDrawsLeft(common);
    this.freeTime1 = freeDrawsLeft(best);
    DI.DIEvent.dispatchEvent(DIEventType.SUMMON_REFRESH_TIME_N, 0, common);
    DI.DIEvent.dispatchEvent(DIEventType.SUMMON_REFRESH_TIME_S, 1, best);
    return true;
  }

  async CmdSummonFreeTimeReqMsgById(poolRefId: number): Promise<void> {
    await DI.Net.send(new RequestSummonFreeTime({ poolRefId }));
  }
}

function freeDrawsLeft({ poolRefId, freeSummonTimes }: CmdSummonPoolInfo): number {
  const { freeCount = 0 } = DI.Ref.RefMgrpoolInfoRef.getRef('refId', poolRefId) ?? {};
  return freeCount - freeSummonTimes;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSummon: ModelSummon;
  }
}
