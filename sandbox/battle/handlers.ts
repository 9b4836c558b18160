/*
 * Connects battle requests to the code that answers them. Starting a battle returns its finished
 * report; most stage battles then wait for the end request before their result counts. Reports for
 * replays and statistics are looked up in the world's archive, not among the player's running
 * battles.
 */
import { FormationType } from '#app/enum/formation';
import { checkGameMaster } from '#sandbox/core/game-masters';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { stageArmy } from './armies';
import { findReport } from './battle-archive';
import { challenge } from './challenge';
import { endStageBattle, getStage, startStageBattle } from './stage-battles';

export default handlers({
  CmdStartBattleReqMsg(player, request) {
    // Without a stage id, the request's type selects a duel. If there is none, `refuse` throws
    // before anything is called.
    const begin = request.stageRefId ? startStageBattle : player.world.rules.duels[request.type];
    return { report: (begin ?? refuse('暂未开放'))(player, request) };
  },

  CmdBattleEndReqMsg(player, { stageRefId, battleId }) {
    endStageBattle(player, stageRefId, battleId);
    return { battleId };
  },

  CmdBattleDeleteReqMsg({ records }, { battleId, fightType }) {
    // Drops the running battle without applying its result, so a later end request for it does
    // nothing.
    records.CmdBattleReportVO.delete(battleId);
    return { battleId, fightType };
  },

  CmdGetBattleReportReqMsg: ({ world }, { battleId }) => ({ report: findReport(world, battleId) }),

  CmdGetBattleStatisticsReqMsg(player, { battleId }) {
    const { stageRefId, battleStartTime, leftBattleInfo, rightBattleInfo, winPlayerId, statistics } =
      findReport(player.world, battleId);
    // Seen from the player who asks, so two opponents get different answers for the same battle.
    const isVictory = winPlayerId === player.id;
    return { stageRefId, battleId, battleStartTime, leftBattleInfo, rightBattleInfo, isVictory, statistics };
  },

  /** Test command for developers: `battle 802510` fights any stage, without rewards or progress. */
  CmdBattleTestReqMsg(player, { cmd }) {
    checkGameMaster(player);
    const stage = getStage(Number(cmd.replace('battle ', '')));
    const { fightType, stageRefId } = stage;
    const enemies = stageArmy(stage);
    return { report: challenge(player, { team: FormationType.main, enemies, fightType, stageRefId }) };
  },
});
