import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleEndRspMsg, CmdBattleReportVO } from '#app/generated/messages';
import { RequestBattleEnd, RequestBattleTest, RequestGetBattleReport } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { modeOf } from './battle-modes';
import { BattleMgr } from './entry/battle-mgr';
import { isWinner } from './entry/outcome';

/** Stage of test battles, which use every feature of the replay. */
const testStage = 802_510;

/**
 * Reports the end of battles to the server, and replays past battles.
 *
 * ```ts
 * const { Modelbattle } = DI.ModelMgr;
 * if (await Modelbattle.cmdGetBattleReportReqMsg(record.battleId, enumBattleType.mine_Atk)) this.unload();
 * ```
 */
export class Modelbattle extends ModelBehavior {
  declare static readonly instance: Modelbattle;

  /** Speed factor of the replay: 1 or 2. */
  battleSpeed = 1;
  /** Blocks the next return to a running arena battle. Set by the guide. */
  noBackToCombat = false;

  override async enter(): Promise<void> {
    await super.enter();
    BattleMgr.instance.init();
  }

  override async exit(): Promise<void> {
    await super.exit();
    BattleMgr.instance.destroy();
  }

  // ---- The player's own battles

  /** Resumes the battles that were running at the last logout, or ends them if their type can't be resumed. */
  cmdGetBattleReqMsg(): void {
    const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
    ModelGameCopyEndlessTrial.updateFightIdAndReport();
    const [wave] = ModelGameCopyEndlessTrial.NowFightReports;
    if (wave) ModelGameCopyEndlessTrial.backgroundBattle(wave);
    for (const report of DI.CacheMgr.getTlCmdBattleReportVO()) this.takeUp(report);
  }

  private takeUp(report: CmdBattleReportVO): void {
    const { stageRefId, battleId } = report;
    const stage = DI.Ref.getStageRefByRefId(stageRefId);
    if (!stage) return;
    const { resume } = modeOf(stage.fightType);
    if (resume) resume(report);
    else void this.cmdBattleEndReqMsg(stageRefId, isWinner(report), undefined, battleId);
  }

  /** Reports the end of a battle. Returns `undefined` if the server refuses. */
  async cmdBattleEndReqMsg(
    stageRefId: number,
    isVictory: boolean,
    onEnd?: () => void,
    battleId?: string,
  ): Promise<CmdBattleEndRspMsg | undefined> {
    if (!stageRefId && !battleId) return undefined;
    const answer = await DI.Net.send(
      new RequestBattleEnd(battleId ? { stageRefId, battleId } : { stageRefId }),
    );
    if (!answer) {
      this.error('结束战斗失败', stageRefId, battleId);
      return undefined;
    }
    onEnd?.();
    this.log(`收到战斗结束------>>stageRefId:${stageRefId}||isWin:${isVictory}`);
    DI.DIEvent.dispatchEvent(DIEventType.REPORT_END_RETURN, { stageRefId, isVictory });
    return answer;
  }

  // ---- Past battles

  /** Replays a past battle. Returns whether the server still has its report. */
  async cmdGetBattleReportReqMsg(battleId: string, type: enumBattleType, justWatch = true): Promise<boolean> {
    const answer = await DI.Net.send(new RequestGetBattleReport({ battleId, type }));
    if (!answer) {
      this.error('战报错误', battleId);
      return false;
    }
    // Contests between servers use report types that aren't types of battles.
    const fightType = type in enumBattleType ? type : undefined;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, fightType, justWatch });
    return true;
  }

  /** Replays a past duel between two players. */
  async cmdGetBattleReportReqMsg2(battleId: string, left: unknown, right: unknown): Promise<void> {
    const answer = await DI.Net.send(new RequestGetBattleReport({ battleId }));
    if (!answer) return;
    const arenaInfo = { left, right };
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, fightType: enumBattleType.watch, arenaInfo });
  }

  // ---- For developers

  async requestBattleTest(stageRefId = testStage): Promise<void> {
    const answer = await DI.Net.send(new RequestBattleTest({ cmd: `battle ${stageRefId}` }));
    if (!answer) return;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
    DI.showTip(`测试战斗------>>${answer.report.stageRefId}`);
  }

  // ---- Tables

  /** Row of the buff that an effect of a skill applies. */
  getBuffRefById(effectId: number): RefRow<'skillBuffRef'> | undefined {
    const effect = DI.Ref.RefMgrskillEffectRef.getRef('id', effectId);
    if (!effect) this.error(`技能效果配置为空,effectId:${effectId}`);
    return effect && DI.Ref.RefMgrskillBuffRef.getRef('id', effect.type);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    Modelbattle: Modelbattle;
  }
}
