/*
 * Answers the client's requests for the three kinds of towers: climb, trial and camp. Shared
 * functions do the work and take the kind as an argument, so the handlers differ mainly in what
 * they send back. `findFloor` turns a kind and an id into a tower and a floor. A challenge starts
 * with `begin`, which checks the floor, and finishes with `end`, which looks up the battle's
 * report. Progress itself is saved by `ended` in the battle rules, not here.
 */
import type { CmdCampTowerInfoVO } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { isWon } from '#sandbox/battle/challenge';
import { endStageBattle } from '#sandbox/battle/stage-battles';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { takePrize } from './prizes';
import { starredFloors } from './stars';
import { buySweep, sweepCounts, sweepFloor } from './sweeps';
import { campTowers, checkFloor, findFloor, highestFloor, type Tower, type TowerKind } from './tower';
import { bestVictoriesOf } from './victories';

/** Whether the client continues with the next floor automatically. */
const autoMarks = playerState('towerAutoMarks', () => ({ climb: 0, trial: 0, camp: 0 }));

function begin(player: Player, kind: TowerKind, { refId }: { refId: number }) {
  const { tower, floor } = findFloor(kind, refId);
  checkFloor(player, tower, floor);
  return { refId };
}

/** Ends a battle. The result comes from the server's report, not from the request. */
function end(player: Player, kind: TowerKind, { refId, battleId }: { refId: number; battleId: string }) {
  const { tower, floor } = findFloor(kind, refId);
  // The floor must match in any case. Without a `battleId`, the first report for the floor is
  // taken.
  const report = player.records.CmdBattleReportVO.all().find(
    battle => battle.stageRefId === floor.stageRefId && (!battleId || battle.battleId === battleId),
  );
  if (!report) refuse('战斗已结束');
  const isVictory = isWon(player, report);
  // A battle without a reward gives an empty object rather than undefined.
  const itemList = report.cmdBattleReward?.reward ?? {};
  endStageBattle(player, floor.stageRefId, report.battleId);
  return { currRefId: highestFloor(player, tower), itemList, isVictory };
}

function challengeInfo(player: Player, kind: TowerKind, { refId }: { refId: number }) {
  const { tower, floor } = findFloor(kind, refId);
  return { refId, ...bestVictoriesOf(player, tower, floor.stageRefId) };
}

function setAuto(player: Player, kind: TowerKind, { isAutoBattle }: { isAutoBattle: number }) {
  // There is one mark per kind: switching it in one camp tower switches it in all of them.
  autoMarks(player)[kind] = isAutoBattle;
  return { isAutoBattle };
}

/**
 * Just `type` and `currRefId` depend on the tower. The mark and the sweep counts are shared by all
 * camp towers.
 */
const campInfo = (player: Player, tower: Tower): Body<CmdCampTowerInfoVO> => ({
  type: tower.camp,
  currRefId: highestFloor(player, tower),
  isAutoBattle: autoMarks(player).camp,
  ...sweepCounts(player, 'camp'),
});

export default handlers({
  CmdClimbTowerInfoReqMsg: player => ({ isAutoBattle: autoMarks(player).climb }),
  CmdClimbTowerIsAutoReqMsg: (player, request) => setAuto(player, 'climb', request),
  CmdClimbTowerBeginReqMsg: (player, request) => begin(player, 'climb', request),
  CmdClimbTowerEndReqMsg: (player, request) => end(player, 'climb', request),
  CmdClimbTowerChallengeInfoReqMsg: (player, request) => challengeInfo(player, 'climb', request),
  CmdClimbTowerSweepReqMsg: (player, { refId }) => ({ itemList: sweepFloor(player, 'climb', refId) }),
  // `void` leaves the response without content. The new counts reach the player's records through
  // `afterRequest` in `handlers-standing.ts`.
  CmdClimbTowerAddSweepCountReqMsg: player => void buySweep(player, 'climb'),

  CmdClimbTowerRewardReqMsg: (player, { refId }) => void takePrize(player, refId),

  CmdTrialTowerInfoReqMsg: player => ({
    isAutoBattle: autoMarks(player).trial,
    pass: starredFloors(player),
  }),
  CmdTrialTowerIsAutoReqMsg: (player, request) => setAuto(player, 'trial', request),
  CmdTrialTowerBeginReqMsg: (player, request) => begin(player, 'trial', request),
  // Sends no result back, unlike the other two kinds, but the call is still needed to close the
  // battle.
  CmdTrialTowerEndReqMsg: (player, request) => void end(player, 'trial', request),
  CmdTrialTowerChallengeInfoReqMsg: (player, request) => challengeInfo(player, 'trial', request),
  CmdTrialTowerSweepReqMsg: (player, { refId }) => void sweepFloor(player, 'trial', refId),
  CmdTrialTowerAddSweepCountReqMsg: player => void buySweep(player, 'trial'),

  CmdCampTowerInfoReqMsg: player => ({ info: campTowers.map(tower => campInfo(player, tower)) }),
  CmdCampTowerIsAutoReqMsg: (player, request) => setAuto(player, 'camp', request),
  CmdCampTowerBeginReqMsg: (player, request) => begin(player, 'camp', request),
  CmdCampTowerEndReqMsg: (player, request) => end(player, 'camp', request),
  CmdCampTowerChallengeInfoReqMsg: (player, request) => challengeInfo(player, 'camp', request),
  CmdCampTowerSweepReqMsg(player, { refId }) {
    const itemList = sweepFloor(player, 'camp', refId);
    // Built after the sweep, so that the count already includes it.
    return { itemList, info: campInfo(player, findFloor('camp', refId).tower) };
  },
  CmdCampTowerAddSweepCountReqMsg(player) {
    buySweep(player, 'camp');
    // The request names no tower, so the first one stands for all; the sweep counts are the same
    // in each.
    return { info: campInfo(player, campTowers[0]) };
  },
});
