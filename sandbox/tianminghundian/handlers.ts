/*
 * Lets players win each soul once in battle and afterwards sweep it for its regular reward.
 * Battles identify a soul by its stage, while the stored victories and sweeps use the soul's own
 * id, so `soulOf` translates between them. Victories are kept for good, the sweeps used only for
 * the day.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType } from '#app/generated/enums';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';

/**
 * Shared by all souls, not granted for each one.
 */
const sweepsADay = 3;

/** Souls that the player has won: ids of `tianMingHunDianRef`. */
const hall = playerState('soul hall', () => ({ won: [] as number[] }));
const today = dailyState('soul hall today', () => ({ swept: 0 }));

const isOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.tianminghundian);
const sweepsLeft = (player: Player): number => sweepsADay - today(player).swept;
const soulOf = (stageRefId: number): number => getRow('tianMingHunDianRef', stageRefId, 'stageRefId').refId;

export const battles: BattleKinds = {
  [enumBattleType.tianminghundian]: {
    team: FormationType.main,

    check(player, { stageRefId }) {
      if (!isOpen(player)) refuse('功能未开启');
      // Keeps the first reward from being earned twice and the list of won souls free of
      // duplicates.
      if (hall(player).won.includes(soulOf(stageRefId))) refuse('已通关，可直接扫荡');
    },

    reward: (_player, { firstReward = [] }) => firstReward,
    // `void` discards the new length that `push` returns.
    won: (player, { stageRefId }) => void hall(player).won.push(soulOf(stageRefId)),
  },
};

export default handlers({
  CmdTianMingHunDianInfoReqMsg(player) {
    const { won } = hall(player);
    return {
      info: rows('tianMingHunDianRef').rows.map(({ refId }) => ({
        refId,
        status: Number(won.includes(refId)),
      })),
      leftTimes: sweepsLeft(player),
    };
  },

  CmdTianMingHunDianSweepReqMsg(player, { refId, times }) {
    const { stageRefId } = getRow('tianMingHunDianRef', refId);
    if (!hall(player).won.includes(refId)) refuse('通关后方可扫荡');
    // With two sweeps used today one is left, so a request for two is refused as a whole.
    if (times < 1 || times > sweepsLeft(player)) refuse('剩余次数不足');
    today(player).swept += times;
    const { reward = [] } = getRow('stageRef_62', stageRefId, 'stageRefId');
    return { leftTimes: sweepsLeft(player), reward: player.gain(reward, times) };
  },
});

/** Lights the badge if the player hasn't won a soul yet or has sweeps left. */
export function afterRequest(player: Player): void {
  // Before the first victory sweeps can't be used yet, so a fixed 1 lights the badge instead.
  const waiting = hall(player).won.length ? sweepsLeft(player) : 1;
  setBadge(player, CmdRedPointType.tianminghundian, isOpen(player) ? waiting : 0);
}
