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
    /** The player has bought an attempt. */
    [DIEventType.QQQZ_BUY_COUNT]: [];
    /** He has used one up. */
    [DIEventType.QQQZ_BATTLE_FINSH]: [];
  }
}

/** Knows whom the player hunts in the south today, how often he still can, and how much harm he has done so far. */
export class ModelQQQZ extends ModelBehavior {
  declare static readonly instance: ModelQQQZ;

  override readonly tables = [
    'qiQinQiZongConfigRef',
    'qiQinQiZongDamageRewardRef',
    'qiQinQiZongRankRewardRef',
    'gamePriceRef',
  ] as const;

  /** Nothing before the server has told. Its `challengeTimes` and `buyTimes` are what is left of them. */
  stageData: CmdQiQinQiZongInfoRspMsg | undefined;
  /** How many attempts can be bought in a day. */
  maxBuyCount = 0;

  private battleData: CmdQiQinQiZongStartBattleRspMsg | undefined;
  /** The battles of the last attempt that were not shown yet. */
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

  // ---- What the server tells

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

  /** The same for those who only want to know the end of the hunt. */
  async getQiQinQiZongInfo(tell: (data: { endTime: number } | undefined) => void): Promise<void> {
    const data = await this.sendQiQinQiZongInfoReqMsg();
    if (data) tell(data);
  }

  /** Whether battles may begin now. */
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

  // ---- Harm and places

  /** How much harm fills the bar: a player who has done all that a grade takes sees the next one. */
  getCurGradeDamageMax(): number {
    const { historyDamage = 0 } = this.stageData ?? {};
    return this.gradeAt(historyDamage + 1)?.damageMax ?? 0;
  }

  /** The grade that the player has reached. */
  getSelfDamageRange(): RefRow<'qiQinQiZongDamageRewardRef'> | undefined {
    return this.gradeAt(this.stageData?.historyDamage ?? 0);
  }

  private gradeAt(damage: number): RefRow<'qiQinQiZongDamageRewardRef'> | undefined {
    const grades = DI.Ref.RefMgrqiQinQiZongDamageRewardRef.getRefAll();
    return grades.findLast(({ damageMin }) => damage >= damageMin);
  }

  /** What a place in the ranking brings; nothing without a place. */
  getMyRankReward(rank: number): RefRow<'qiQinQiZongRankRewardRef'> | undefined {
    return DI.Ref.RefMgrqiQinQiZongRankRewardRef.getRefAll().findLast(({ rangeMin }) => rangeMin <= rank);
  }

  // ---- Attempts

  /** Asks whether the player wants to buy one. */
  async addBattleBuyCount(): Promise<void> {
    if (!this.stageData) return;
    const { buyTimes } = this.stageData;
    if (buyTimes <= 0) {
      DI.showTipFW('已达最大购买次数');
      return;
    }
    const time = this.maxBuyCount - buyTimes + 1;
    const buy = () => this.sendQQQZBuyNumberReqMsg();
    const askAnew = () => this.addBattleBuyCount();
    await offerAttempt({ type: eActivityCopyPrice.QIQINQIZONG, time, buy, askAnew });
  }

  async sendQQQZBuyNumberReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestQiQinQiZongBuy());
    if (!answer || !this.stageData) return;
    this.stageData.buyTimes = this.maxBuyCount - answer.buyTimes;
    this.stageData.challengeTimes++;
    DI.DIEvent.dispatchEvent(DIEventType.QQQZ_BUY_COUNT);
  }

  /** Fights whoever is hunted today. Several teams fight one after the other. */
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

  /** How many battles of the last attempt are still to be shown. */
  getReportNum(): number {
    return this.tlReport.length;
  }

  popNewReport(): CmdBattleReportVO | undefined {
    return this.tlReport.shift();
  }

  getBattleData(): CmdQiQinQiZongStartBattleRspMsg | undefined {
    return this.battleData;
  }

  /** Uses up an attempt without showing any battle. */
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
