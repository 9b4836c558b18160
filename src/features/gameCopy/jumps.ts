/*
 * Maps function ids to the actions that open the matching modes. Daily copies, the expedition and
 * the god war first try to return to a battle that still runs, and open their screen or send their
 * request only if there is none.
 */
import { DI } from '#app/controller/di';
import { DailyInstanceType } from '#app/enum/copies';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

/** Returns to the last battle of a mode, if it still runs. The result says whether it does. */
function returnToBattle({ NowFightStageId }: { readonly NowFightStageId: number | undefined }): boolean {
  return DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(NowFightStageId, true);
}

/** @param kind - the copy to show. Default: the first one. */
const toDailyCopies = (kind?: DailyInstanceType) => () =>
  returnToBattle(DI.ModelMgr.ModelGameCopy) ||
  DI.CtrlMgr.getCtrlGameCopy(copies => copies.GameCopyDailyInstance.load(kind));

/**
 * `toDailyCopies` is called while the module loads but just returns a function. Models and
 * controllers are therefore read at the time of the jump.
 */
export default {
  [eCARD_FUNCTION_TYPE.DailyCopy]: toDailyCopies(),
  [eCARD_FUNCTION_TYPE.TONGQIANFUBEN]: toDailyCopies(DailyInstanceType.铜钱副本),
  [eCARD_FUNCTION_TYPE.JINGYANFUBEN]: toDailyCopies(DailyInstanceType.经验副本),
  [eCARD_FUNCTION_TYPE.WUJIANGFUBEN]: toDailyCopies(DailyInstanceType.武将副本),
  [eCARD_FUNCTION_TYPE.SHENSHOUFUBEN]: toDailyCopies(DailyInstanceType.神兽副本),
  [eCARD_FUNCTION_TYPE.TIANMINGFUBEN]: toDailyCopies(DailyInstanceType.天命副本),
  [eCARD_FUNCTION_TYPE.FUJIANGFUBEN]: toDailyCopies(DailyInstanceType.副将副本),
  [eCARD_FUNCTION_TYPE.jinglian_fuben]: toDailyCopies(DailyInstanceType.精炼副本),

  [eCARD_FUNCTION_TYPE.QIANLIDANJI]: () =>
    returnToBattle(DI.ModelMgr.ModelGameCopyExpedition) ||
    DI.ModelMgr.ModelGameCopyExpedition.cmdExpeditionEnterReqMsg(),

  // Goes straight to the controller, without looking for a running battle here.
  [eCARD_FUNCTION_TYPE.SHENJIANGSHILIAN]: () =>
    DI.CtrlMgr.getCtrlGameCopy(copies => copies.enterEndlessTrial()),

  // Passes `true` so that the reply opens the hall, which needs the seats to draw itself.
  [eCARD_FUNCTION_TYPE.ZHAN_SHEN_DIAN]: () =>
    returnToBattle(DI.ModelMgr.ModelGameCopyGodWar) ||
    DI.ModelMgr.ModelGameCopyGodWar.cmdGodwarInfoReqMsg(true),
} satisfies JumpTargets;
