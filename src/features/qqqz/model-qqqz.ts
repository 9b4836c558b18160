import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { eActivityCopyPrice } from '#app/enum/shop';
import { offerAttempt } from '#app/game/three-war/offer-attempt';
import type {
  CmdBattleReportVO,
  CmdQiQinQiZongInfoRspMsg,
  CmdQiQinQiZongStartBattleRspMsg,
} from '#app/generated/messages';
import {
  RequestQiQinQiZongBuy,
  RequestQiQinQiZongInfo,
  RequestQiQinQiZongStartBattle,
  RequestQiQinQiZongSweep,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';
import type { StageRow } from '#app/ref/rows/battle';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player bought an attempt. */
    [DIEventType.QQQZ_BUY_COUNT]: [];
    /** The player used an attempt. */
    [DIEventType.QQQZ_BATTLE_FINSH]: [];
  }
}

/** Seven captures: today's enemy, the player's attempts and damage. */
export class ModelQQQZ extends ModelBehavior {
  declare static readonly instance: ModelQQQZ;

  override readonly tables = [
    'qiQinQiZongConfigRef',
    'qiQinQiZongDamageRewardRef',
    'qiQinQiZongRankRewardRef',
    'gamePriceRef',
  ] as const;

  /** `undefined` until loaded. Unlike in the message, `challengeTimes` and `buyTimes` are the remaining numbers. */
  stageData: CmdQiQinQiZongInfoRspMsg | undefined;
  /** Maximum number of attempts that can be bought a day. */
  maxBuyCount = 0;

  private battleData: CmdQiQinQiZongStartBattleRspMsg | undefined;
  /** Battles of the last attempt that haven't been shown yet. */
  private tlReport: CmdBattleReportVO[] = [];

  override async enter(): Promise<void> {
    await super.enter();
    this.maxBuyCount = DI.Ref.RefMgrgamePriceRef.getTlRef('type', eActivityCopyPrice.QIQINQIZONG).length;
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.stageData = undefined;
    this.battleData = undefined;
    this.maxBuyCount = 0;
    this.tlReport = [];
  }

  // ---- Loading

  async sendQiQinQiZongInfoReqMsg(): Promise<CmdQiQinQiZongInfoRspMsg | undefined> {
    const free = DI.Ref.setting('qiQinQiZongConfigRef', 'freeTimes');
    const answer = await DI.Net.send(new RequestQiQinQiZongInfo());
    if (!answer) return undefined;
    const { challengeTimes: made, buyTimes: bought } = answer;
    this.stageData = {
      ...answer,
      challengeTimes: free - made + bought,
      buyTimes: this.maxBuyCount - bought,
    };
    return this.stageData;
  }

  /** Loads the data and passes it on. Called for the end time. */
  async getQiQinQiZongInfo(tell: (data: { endTime: number } | undefined) => void): Promise<void> {
    const data = await this.sendQiQinQiZongInfoReqMsg();
    if (data) tell(data);
  }

  /** Returns whether battles can start now. */
  checkOpenFight(): boolean {
    const { startTime = 0, endTime = 0 } = this.stageData ?? {};
    const now = DI.ModelMgr.ModelTime.millisecondServerTime;
    return startTime < now && now < endTime;
  }

  getRefStageInfo(): StageRow | undefined {
    const stageRefId = this.stageData?.stageRefId ?? 0;
    const stage = DI.Ref.getStageRefByRefId(stageRefId);
    if (!stage) this.error('RefMgrstageRef 未找到', stageRefId);
    return stage;
  }

  // ---- Damage and ranks

  /** Returns the maximum of the damage bar. When a grade is complete, the bar shows the next one. */
  getCurGradeDamageMax(): number {
    const { historyDamage = 0 } = this.stageData ?? {};
    return this.gradeAt(historyDamage + 1)?.damageMax ?? 0;
  }

  /** Returns the grade that the player has reached. */
  getSelfDamageRange(): RefRow<'qiQinQiZongDamageRewardRef'> | undefined {
    return this.gradeAt(this.stageData?.historyDamage ?? 0);
  }

  private gradeAt(damage: number): RefRow<'qiQinQiZongDamageRewardRef'> | undefined {
    const grades = DI.Ref.RefMgrqiQinQiZongDamageRewardRef.getRefAll();
    return grades.findLast(({ damageMin }) => damage >= damageMin);
  }

  /** Returns the reward of a rank, or `undefined` for an unranked player. */
  getMyRankReward(rank: number): RefRow<'qiQinQiZongRankRewardRef'> | undefined {
    return DI.Ref.RefMgrqiQinQiZongRankRewardRef.getRefAll().findLast(({ rangeMin }) => rangeMin <= rank);
  }

  // ---- Attempts

  /** Offers another attempt. */
  async addBattleBuyCount(): Promise<void> {
    if (!this.stageData) return;
    const { buyTimes } = this.stageData;
    if (buyTimes <= 0) {
      DI.showTipFW('已达最大购买次数');
      return;
    }
    const time = this.maxBuyCount - buyTimes + 1;
    const buy = () => this.sendQQQZBuyNumberReqMsg();
    const askAgain = () => this.addBattleBuyCount();
    await offerAttempt({ type: eActivityCopyPrice.QIQINQIZONG, time, buy, askAgain });
  }

  async sendQQQZBuyNumberReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestQiQinQiZongBuy());
    if (!answer || !this.stageData) return;
    this.stageData.buyTimes = this.maxBuyCount - answer.buyTimes;
    this.stageData.challengeTimes++;
    DI.DIEvent.dispatchEvent(DIEventType.QQQZ_BUY_COUNT);
  }

  /** Fights today's enemy. With several teams, their battles follow each other. */
  async startBattle(): Promise<void> {
    if (!this.stageData) return;
    const { stageRefId } = this.stageData;
    const answer = await sendOnce(new RequestQiQinQiZongStartBattle({ stageRefId }));
    if (!answer) return;
    this.battleData = answer;
    this.tlReport = answer.report;
    const report = this.popNewReport();
    const fightType = enumBattleType.qiqinqizongBoss;
    if (report) DI.CtrlMgr.CtrlBattle.enterBattle({ fightType, report, extraReport: this.tlReport });
    DI.DIEvent.dispatchEvent(DIEventType.QQQZ_BATTLE_FINSH);
  }

  /** Returns the number of battles of the last attempt that haven't been shown. */
  getReportNum(): number {
    return this.tlReport.length;
  }

  popNewReport(): CmdBattleReportVO | undefined {
    return this.tlReport.shift();
  }

  getBattleData(): CmdQiQinQiZongStartBattleRspMsg | undefined {
    return this.battleData;
  }

  /** Uses an attempt without showing its battle. */
  async sendQiQinQiZongSweep(): Promise<void> {
    const answer = await sendOnce(new RequestQiQinQiZongSweep());
    const { stageData } = this;
    if (!answer || !stageData) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    stageData.challengeTimes--;
    stageData.historyDamage = answer.totalDamage;
    stageData.maxDamage = Math.max(stageData.maxDamage, answer.damage);
    DI.DIEvent.dispatchEvent(DIEventType.QQQZ_BATTLE_FINSH);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelQQQZ: ModelQQQZ;
  }
}
