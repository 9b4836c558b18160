/*
 * Keeps a player's progress through the main stages, which form a chain by their `preStage`. Only
 * the stage that is next in the chain may be fought, and winning it moves the progress on by one.
 * The switch for automatic battles is kept apart from this, in a state of its own.
 */
import { enumBattleType } from '#app/game/enum/battle-type';
import { FormationType } from '#app/game/enum/formation';
import type { BattleKinds } from '../battle/battle-kinds';
import { playerState } from '../feature-state';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { findRow } from '../tables';

const campaign = playerState('campaign', () => ({ isAutoBattle: 0 }));

/** A new player stands before the first stage. */
export function enter({ records, world }: Player): void {
  // Whoever has progress already keeps it, as this runs each time he enters.
  if (records.CmdMainStageVO.size) return;
  records.CmdMainStageVO.put({
    currentStageId: 0,
    battleStageId: stageAfter(0),
    startTimestamp: world.seconds,
    passTime: 0,
  });
}

export const battles: BattleKinds = {
  [enumBattleType.stage]: {
    team: FormationType.main,

    check({ role, records }, { stageRefId, playerLevel = 0 }) {
      const { battleStageId, passTime } = records.CmdMainStageVO.get();
      if (passTime) refuse('已通关所有主线关卡');
      if (stageRefId !== battleStageId) refuse('关卡未开启');
      if (role.level < playerLevel) refuse(`主公达到${playerLevel}级可挑战`);
    },

    reward: (_player, { firstReward = [] }) => firstReward,

    won({ records }, { stageRefId }) {
      const progress = records.CmdMainStageVO.get();
      const next = stageAfter(stageRefId);
      progress.currentStageId = stageRefId;
      // The last stage has no successor. `battleStageId` then stays where it is, and `passTime`
      // serves as the mark by which `check` refuses further battles.
      if (next) progress.battleStageId = next;
      else progress.passTime = 1;
    },
  },
};

export default handlers({
  CmdMainInfoReqMsg: player => ({ isAutoBattle: campaign(player).isAutoBattle }),

  CmdMainIsAutoReqMsg(player, { isAutoBattle }) {
    campaign(player).isAutoBattle = isAutoBattle;
    return { isAutoBattle };
  },
});

function stageAfter(stageRefId: number): number | undefined {
  // Looks for the stage that names the given one as its predecessor, so 0 leads to the first
  // stage.
  return findRow('stageRef_1', stageRefId, 'preStage')?.stageRefId;
}
