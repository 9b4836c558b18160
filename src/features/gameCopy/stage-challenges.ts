import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { isWinner } from '#app/game/battle/entry/outcome';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { RequestStartBattle } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

/** Starts battles that the player can skip. */
export class StageChallenges extends ModelBehavior {
  /** The stage of the last battle that was shown. */
  NowFightStageId: number | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    this.NowFightStageId = undefined;
  }

  /**
   * Starts a battle. Returns `false` if the server refuses, for instance because the whole team has fallen.
   *
   * @param isQuick - skips the battle
   * @param showsResult - shows the result of a skipped battle
   */
  async challengeReqMsg(
    type: enumBattleType,
    stageRefId: number,
    isQuick = false,
    showsResult = true,
  ): Promise<boolean> {
    const answer = await sendOnce(new RequestStartBattle({ bossId: type, stageRefId }));
    if (!answer?.report) return false;
    if (isQuick) {
      this.#conclude(type, answer.report, showsResult);
    } else {
      this.NowFightStageId = stageRefId;
      DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
    }
    return true;
  }

  #conclude(type: enumBattleType, report: CmdBattleReportVO, showsResult: boolean): void {
    const hasWon = isWinner(report);
    const { CtrlBattle } = DI.CtrlMgr;
    if (showsResult && type === enumBattleType.xuZhou) DI.showTipFW(hasWon ? '挑战成功' : '挑战失败');
    else if (showsResult && hasWon) CtrlBattle.addBattleWin({ report });
    else if (showsResult) CtrlBattle.addBattleFail({ report });
    void DI.ModelMgr.Modelbattle.cmdBattleEndReqMsg(report.stageRefId, hasWon);
  }
}
