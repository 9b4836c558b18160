/*
 * Lets players view the seats of the weekly contest and fight for them. It checks the rules for a
 * challenge and keeps each player's waiting time, while the fight and the change of seats happen
 * in `climb`. Bots make up for missed time after requests of players who have unlocked the
 * feature.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus } from '#app/enum/server-group';
import type { Contests } from '#sandbox/contests/contest';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { playerCard } from '#sandbox/people/player-card';
import { climb, climbAsBots, pinnacle, playerOnSeat, seatOf } from './pinnacle';

/** Seconds between two challenges. */
const cooldown = 600;

const challenges = playerState('culmination', () => ({ next: 0 }));

export const contests: Contests = { culmination: pinnacle };

export function afterRequest(player: Player): void {
  if (isOpen(player)) climbAsBots(player.world);
}

export default handlers({
  CmdCulminationInfoReqMsg(player) {
    checkOpen(player);
    return { player: { nextAttackTime: challenges(player).next } };
  },

  CmdCulminationInfoCSReqMsg(player) {
    checkOpen(player);
    return {
      tlCmdCulminationPlayerInfo: rows('culminationRef').rows.flatMap(seat => {
        const holder = playerOnSeat(player.world, seat);
        // Seats without a holder are left out of the list.
        if (!holder) return [];
        const { info, guildName, serverId, power } = playerCard(holder);
        return { refId: seat.refId, player: { info, guildName, serverId, power } };
      }),
    };
  },

  CmdCulminationBattleCSReqMsg(player, { refId }) {
    checkOpen(player);
    const seat = getRow('culminationRef', refId);
    const own = seatOf(player);
    const state = challenges(player);
    if (pinnacle.at(player.world).stage.status !== GroupStatus.open) refuse('活动未开启');
    if (own === seat) refuse('不能挑战自己');
    // A lower `type` is a better seat. A holder of type 2 can challenge type 1 only, while players
    // without a seat can challenge any.
    if (own && seat.type >= own.type) refuse('请挑战排名靠前的玩家');
    if (state.next > player.world.seconds) refuse('挑战时间未到');
    const report = climb(player, seat);
    // Starts after wins and losses alike. A fight at second 1000 blocks the next one until 1600,
    // when it is allowed again.
    state.next = player.world.seconds + cooldown;
    return { report };
  },
});

const isOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.Culmination);

function checkOpen(player: Player): void {
  if (!isOpen(player)) refuse('功能未开启');
}
