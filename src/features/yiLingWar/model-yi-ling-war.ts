import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { eActivityCopyPrice } from '#app/enum/shop';
import { offerAttempt } from '#app/game/three-war/offer-attempt';
import type {
  CmdBattleReportVO,
  CmdChapterReward,
  CmdYiLingAllStageRspMsg,
  CmdYiLingHomePageRspMsg,
  CmdYiLingStageInfo,
} from '#app/generated/messages';
import {
  RequestYiLingAllStage,
  RequestYiLingBuyNumber,
  RequestYiLingChapterReward,
  RequestYiLingHomePage,
  RequestYiLingStartBattle,
  RequestYiLingSweep,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';

/** Remaining attempts of the day, and how many more can be bought. */
export type Attempts = Pick<CmdYiLingHomePageRspMsg, 'battleNumber' | 'battleNumberMax' | 'buyNumber'>;

type StarCondition = RefRow<'yiLingRef'>['starCondition'][number];

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A chest was opened. Sent with all opened chests of the chapter. */
    [DIEventType.YILING_CHAPTERREWARD]: [opened: readonly CmdChapterReward[]];
    [DIEventType.YILING_BUY_BATTLE]: [attempts: Partial<Attempts>];
    /** All battles of a stage are over, or one was lost. */
    [DIEventType.YILING_BATTLE_FINISH]: [];
  }
}

/** Number of the purchase whose price the table lists. All purchases of a day cost the same. */
const pricedPurchase = 2;
/** Milliseconds between a result and the next battle. */
const nextBattleDelay = 200;

/** Progress, attempts and battles. */
export class ModelYiLingWar extends ModelBehavior {
  declare static readonly instance: ModelYiLingWar;

  override readonly tables = [
    'yiLingConfigRef',
    'yiLingChapterRef',
    'yiLingRef',
    'yiLingConditionRef',
    'yiLingRewardRef',
  ] as const;

  /** Unlocked chapters and attempts; `null` until loaded. */
  allChapterInfo: CmdYiLingHomePageRspMsg | null = null;
  /** Battles of a stage that the player hasn't watched yet. The replay removes them from the front. */
  tlReport: CmdBattleReportVO[] = [];
  /** Stage of the next battle that was started from a result, or 0. */
  currStageRefId = 0;

  override async exit(): Promise<void> {
    await super.exit();
    this.allChapterInfo = null;
    this.tlReport = [];
    this.currStageRefId = 0;
  }

  // ---- Chapters and stages

  getChapterRef(chapter: number): RefRow<'yiLingChapterRef'> | undefined {
    return DI.Ref.RefMgryiLingChapterRef.getRef('refId', chapter);
  }

  getStageRef(stageRefId: number): RefRow<'yiLingRef'> | undefined {
    return DI.Ref.RefMgryiLingRef.getRef('refId', stageRefId);
  }

  getAllStageRefByChapter(chapter: number): readonly RefRow<'yiLingRef'>[] {
    return DI.Ref.RefMgryiLingRef.getTlRef('chapter', chapter);
  }

  getChapterBoxReward(chapter: number, star: number): RefRow<'yiLingRewardRef'> | undefined {
    return DI.Ref.RefMgryiLingRewardRef.getRef(['chapter', 'star'], chapter, star);
  }

  /** Description of a star's condition. */
  getConditionDesc({ type, number }: StarCondition): string {
    const { key, desc = '' } = DI.Ref.RefMgryiLingConditionRef.getRef('refId', type) ?? {};
    if (!number) return desc;
    const isInHundredths = key === 'Total_Life';
    return desc.split(',')[0].replace('N', String(isInHundredths ? number / 100 : number));
  }

  getChapterTotalStar(_chapter: number, stages: readonly CmdYiLingStageInfo[]): number {
    return stages.reduce((sum, { conditions }) => sum + conditions.length, 0);
  }

  async sendYiLingHomePageReqMsg(): Promise<CmdYiLingHomePageRspMsg | null> {
    const answer = await DI.Net.send(new RequestYiLingHomePage());
    if (answer) this.allChapterInfo = answer;
    return answer ?? null;
  }

  /** Loads the beaten stages and opened chests of a chapter. */
  async SendYiLingAllStageReqMsg(chapter: number): Promise<CmdYiLingAllStageRspMsg | null> {
    return (await DI.Net.send(new RequestYiLingAllStage({ chapter }))) ?? null;
  }

  /** Opens a chapter's chest for `star` stars. Returns all opened ones, or an empty array if the server refuses. */
  async sendYiLingChapterRewardReqMsg(chapter: number, star: number): Promise<readonly CmdChapterReward[]> {
    const answer = await sendOnce(new RequestYiLingChapterReward({ chapter, star }));
    if (!answer) return [];
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    const known = this.allChapterInfo?.chapter.find(entry => entry.chapter === chapter);
    if (known) known.reward = answer.info;
    DI.DIEvent.dispatchEvent(DIEventType.YILING_CHAPTERREWARD, answer.info);
    return answer.info;
  }

  // ---- Attempts

  private learnAttempts({ battleNumber, battleNumberMax, buyNumber }: Partial<Attempts>): void {
    const { allChapterInfo: known } = this;
    if (!known) return;
    known.battleNumber = battleNumber ?? known.battleNumber;
    known.battleNumberMax = battleNumberMax ?? known.battleNumberMax;
    known.buyNumber = buyNumber ?? known.buyNumber;
  }

  /** Gets a stage's reward again without a battle. */
  async sendYiLingSweepReqMsg(refId: number): Promise<void> {
    const answer = await sendOnce(new RequestYiLingSweep({ refId }));
    if (!answer) return;
    const { reward, battleNumber, battleNumberMax } = answer;
    this.learnAttempts({ battleNumber, battleNumberMax });
    DI.CtrlMgr.CtrlTip.showRewardGet(reward.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.YILING_BUY_BATTLE, { battleNumber, battleNumberMax });
  }

  /** Asks whether to buy another attempt. */
  async addBattleBuyCount(): Promise<void> {
    if (!this.allChapterInfo) return;
    if (this.allChapterInfo.buyNumber <= 0) {
      DI.showTipFW('已达最大购买次数');
      return;
    }
    await offerAttempt({
      type: eActivityCopyPrice.YILING_WAR,
      time: pricedPurchase,
      buy: () => this.sendYiLingBuyNumberReqMsg(),
      askAgain: () => this.addBattleBuyCount(),
    });
  }

  async sendYiLingBuyNumberReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestYiLingBuyNumber());
    if (!answer) return;
    this.learnAttempts(answer);
    DI.DIEvent.dispatchEvent(DIEventType.YILING_BUY_BATTLE, answer);
  }

  // ---- Battles

  /** Fights for a stage, in one or more battles. Returns whether there is a battle to show. */
  async sendYiLingStartBattleReqMsg(stageRefId: number): Promise<boolean> {
    const answer = await DI.Net.send(new RequestYiLingStartBattle({ stageRefId }));
    if (!answer) return false;
    this.tlReport = answer.report.toSorted((one, other) => one.battleEndTime - other.battleEndTime);
    this.learnAttempts(answer);
    const report = this.tlReport.shift();
    if (!report) return false;
    DI.CtrlMgr.CtrlBattle.enterBattle({
      report,
      fightType: enumBattleType.yilingzhizhan,
      extraReport: this.tlReport,
    });
    return true;
  }

  /** Number of battles that the player hasn't watched yet. */
  getReportNum(): number {
    return this.tlReport.length;
  }

  /** Continues after a result: with the next battle, or back to the map. */
  async nextBattleReport(): Promise<void> {
    await FW.Task.delay(nextBattleDelay);
    const report = this.tlReport.shift();
    this.currStageRefId = report?.stageRefId ?? 0;
    if (report) DI.CtrlMgr.CtrlBattle.enterBattle({ report, fightType: enumBattleType.yilingzhizhan });
    else DI.DIEvent.dispatchEvent(DIEventType.YILING_BATTLE_FINISH);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelYiLingWar: ModelYiLingWar;
  }
}
