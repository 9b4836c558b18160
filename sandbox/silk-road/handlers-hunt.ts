/*
 * Serves the hunt for the gold camel: its state, the attacks on it, and the damage rankings of
 * players and servers. Everything reads the one hunt of the current season, and a challenge passes
 * that same object on to be changed, so damage shows up at once in the camel's HP and in both
 * rankings. The number of attacks is limited per player, separately from the hunt.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { rankingOf } from '#sandbox/contests/scores';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { servers } from '#sandbox/core/servers';
import type { Displays } from '#sandbox/events/activities';
import { updateChangedDisplay } from '#sandbox/events/displays';
import type { CrossRankings } from '#sandbox/people/rankings';
import { attackCamel, camelOf, damageOfServer } from './hunt';
import { type Hunt, roadSetting } from './road';
import { silk } from './season';
import { tradeOf } from './traders';

const podium = 3;

const huntOf = ({ world }: Player): Hunt => silk.at(world).season.hunt;
/**
 * The hunt has its own function key, so it can be closed for a player whose silk road is open.
 */
const isReady = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.Silk_Boss);
const attacksLeft = (player: Player): number => roadSetting('bossTimes') - tradeOf(player).strikes;

export const displays: Displays = {
  Silk_Boss(player) {
    if (!isReady(player) || !huntOf(player).isOn) return undefined;
    // The stage ends at a time in milliseconds, but the display gets seconds.
    return { endTime: silk.at(player.world).stage.ends / 1000 };
  },
};

export function afterRequest(player: Player): void {
  if (isReady(player)) updateChangedDisplay(player, 'Silk_Boss');
}

export const crossRankings: CrossRankings = {
  SilkBoss: (player, { topRank }) => rankingOf(player, huntOf(player).harmBy, topRank),

  /** Ranks servers by the damage of their players. */
  SilkBossServer(player, { topRank }) {
    const { world, serverId } = player;
    // Servers without damage are dropped before sorting, so they take no rank.
    const all = servers
      .map(({ id, name }) => ({ id, name, harm: damageOfServer(world, huntOf(player), id) }))
      .filter(({ harm }) => harm)
      .sort((one, other) => other.harm - one.harm);
    // The own rank and score come from the full list, so they are right even beyond `topRank`.
    // Index 0 gives rank 1. A server that isn't listed gives index -1, thus 0, which `||` turns
    // into -1, with a score of 0.
    return {
      rankInfos: all
        .slice(0, topRank)
        .map(({ id, name, harm }) => ({ info: { id, name }, playerScore: harm })),
      myRank: all.findIndex(({ id }) => id === serverId) + 1 || -1,
      myScore: all.find(({ id }) => id === serverId)?.harm ?? 0,
    };
  },
};

export default handlers({
  CmdSilkBossInfoCSReqMsg(player) {
    const hunt = huntOf(player);
    const { row, life } = camelOf(hunt);
    // `harm` counts only damage to the current camel, so the HP left is the difference: 1000 HP
    // with 300 harm leaves 700.
    return {
      bossInfo: { bossRefId: row.refId, curHp: life - hunt.harm, totalHp: life },
      killNumber: hunt.kills,
      rankInfos: rankingOf(player, hunt.harmBy, podium).rankInfos,
    };
  },

  CmdSilkBossInfoReqMsg: player => ({ playerInfo: { leftTimes: attacksLeft(player) } }),

  CmdSilkBossChallengeCSReqMsg(player) {
    if (!isReady(player)) refuse('功能未开启');
    if (!huntOf(player).isOn) refuse('黄金骆驼未开启');
    if (attacksLeft(player) <= 0) refuse('拦截次数不足');
    // Counted per attack, whether or not the camel falls.
    tradeOf(player).strikes++;
    return { report: attackCamel(player, huntOf(player)) };
  },

  CmdSilkBossServerDamageCSReqMsg: player => ({
    damage: damageOfServer(player.world, huntOf(player), player.serverId),
  }),
});
