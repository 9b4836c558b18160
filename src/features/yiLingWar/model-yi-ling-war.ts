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

/** How often the player can still fight today, and buy another attempt. */
export type Attempts = Pick<CmdYiLingHomePageRspMsg, 'battleNumber' | 'battleNumberMax' | 'buyNumber'>;

type StarCondition = RefRow<'yiLingRef'>['starCondition'][number];

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has opened a chest of a chapter: all that are open there. */
    [DIEventType.YILING_CHAPTERREWARD]: [opened: readonly CmdChapterReward[]];
    [DIEventType.YILING_BUY_BATTLE]: [attempts: Partial<Attempts>];
    /** All battles for a stage are over, or one was lost. */
    [DIEventType.YILING_BATTLE_FINISH]: [];
  }
}

/** Every purchase of a day costs the same: as much as this one. */
const pricedPurchase = 2;
/** Milliseconds until the result of one battle has made room for the next. */
const betweenBattles = 200;

/** Knows how far the player has burned his way through the camps at Yiling, and shows the battles that he fights there. */
export class ModelYiLingWar extends ModelBehavior {
  declare static readonly instance: ModelYiLingWar;

  override readonly tables = [
    'yiLingConfigRef',
    'yiLingChapterRef',
    'yiLingRef',
    'yiLingConditionRef',
    'yiLingRewardRef',
  ] as const;

  /** The chapters that the player has reached, and his attempts; nothing before the first answer. */
  allChapterInfo: CmdYiLingHomePageRspMsg | null = null;
  /** The battles for a stage that have not been shown yet. The replay takes those that it shows off the front. */
  tlReport: CmdBattleReportVO[] = [];
  /** The stage of the battle that followed a result last; 0 for none. */
  currStageRefId = 0;

  /** Another player's war is not his. */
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

  /** What earns a star, in words. */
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

  /** The stages of a chapter that the player has taken, and its open chests. */
  async SendYiLingAllStageReqMsg(chapter: number): Promise<CmdYiLingAllStageRspMsg | null> {
    return (await DI.Net.send(new RequestYiLingAllStage({ chapter }))) ?? null;
  }

  /** Opens the chest of a chapter that asks for `star` stars. Gives all open ones; none when it stays closed. */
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

  /** Takes what a stage brings once more, without a battle. */
  async sendYiLingSweepReqMsg(refId: number): Promise<void> {
    const answer = await sendOnce(new RequestYiLingSweep({ refId }));
    if (!answer) return;
    const { reward, battleNumber, battleNumberMax } = answer;
    this.learnAttempts({ battleNumber, battleNumberMax });
    DI.CtrlMgr.CtrlTip.showRewardGet(reward.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.YILING_BUY_BATTLE, { battleNumber, battleNumberMax });
  }

  /** Asks whether the player wants to pay for another attempt. */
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
      askAnew: () => this.addBattleBuyCount(),
    });
  }

  async sendYiLingBuyNumberReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestYiLingBuyNumber());
    if (!answer) return;
    this.learnAttempts(answer);
    DI.DIEvent.dispatchEvent(DIEventType.YILING_BUY_BATTLE, answer);
  }

  // ---- Battles

  /** Fights for a stage, in one battle or several. Gives whether there is anything to see. */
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

  /** How many battles for a stage the player has not seen yet. */
  getReportNum(): number {
    return this.tlReport.length;
  }

  /** Goes on from a result: to the next battle for the stage, or back to the camps. */
  async nextBattleReport(): Promise<void> {
    await FW.Task.delay(betweenBattles);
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
