/*
 * Handles a player's daily donations and the chests that open as the guild's prestige grows. A
 * donation takes the offering's cost, is noted in the player's daily list and passed to `donate`,
 * whose result the player gains. Chests depend on the prestige of the whole guild, but each player
 * opens them separately. `closedChests` decides this for the request, the claimable rewards and
 * the badge alike.
 */
import { CmdRedPointType } from '#app/generated/enums';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';
import { type Claimables, dailyRewards } from '#sandbox/task/progress';
import { donate, prestigeOf } from './donation';
import { findGuildOf, guildOf, guildSetting, notifyMembers } from './guild';

/** The player's donations and opened chests of today. They stay when the player changes guilds. */
const gifts = dailyState('guild donations', () => ({ donated: [] as number[], opened: [] as number[] }));

export default handlers({
  CmdGuildDonateInfoReqMsg(player) {
    const guild = guildOf(player);
    const { donated, opened } = gifts(player);
    return {
      todayPrestige: prestigeOf(player.world, guild),
      guildLevel: guild.level,
      guildLevelExp: guild.exp,
      maxMemberCount: guild.expansions * guildSetting('maxNumberBuyInc'),
      count: donated.length,
      donateRefId: donated,
      reward: opened,
    };
  },

  CmdGuildDonateReqMsg(player, { refId }) {
    const guild = guildOf(player);
    const { donated } = gifts(player);
    if (!mayDonate(player)) refuse('今日捐献次数已用完');
    const offering = getRow('guildContributionRef', refId);
    player.pay(offering.cost);
    donated.push(refId);
    player.gain(donate(guild, player, offering));
    // Comes after `donate`, because the message carries the guild's level and experience as they
    // are at this moment.
    notifyMembers(player.world, guild, player);
    return { guildId: guild.id, refId, count: donated.length };
  },

  CmdGuildDonateTakeRewardReqMsg(player, { reward }) {
    const closed = closedChests(player);
    const { opened } = gifts(player);
    // The set drops repeated ids, so a request for 1, 1, 2 pays chest 1 once.
    const chests = [...new Set(reward)].map(refId => getRow('guildDonateRewardRef', refId));
    // Opened chests are missing from `closed` as well. Without this earlier test they would be
    // refused for lack of prestige.
    if (chests.some(({ refId }) => opened.includes(refId))) refuse('奖励已领取');
    // `every` is true for an empty list, hence the test of the length. One unavailable chest
    // refuses the whole request. `includes` compares row objects, so `getRow` and `rows` must
    // yield the same ones.
    if (!chests.length || !chests.every(chest => closed.includes(chest))) refuse('今日声望不足');
    opened.push(...chests.map(({ refId }) => refId));
    return { reward, cmdGoodsList: player.gain(chests.flatMap(chest => chest.reward)) };
  },
});

export const claimables: Claimables = {
  guildDonations: {
    ...dailyRewards,
    rewards: player => (findGuildOf(player) ? closedChests(player).flatMap(({ reward }) => reward) : []),
  },
};

/** Lights the badge if the player can donate or open a chest. */
export function afterRequest(player: Player): void {
  // `closedChests` refuses players without a guild, so the guild test must come first.
  const isWaiting = !!findGuildOf(player) && (mayDonate(player) || closedChests(player).length > 0);
  setBadge(player, CmdRedPointType.guild_donate, Number(isWaiting));
}

function mayDonate(player: Player): boolean {
  // Counts donations, not kinds: the same offering given twice uses two.
  return gifts(player).donated.length < guildSetting('guildContributionMax');
}

/** Chests that the player can open. */
function closedChests(player: Player) {
  const prestige = prestigeOf(player.world, guildOf(player));
  const { opened } = gifts(player);
  // With a prestige of 250, a chest that needs 100 is offered and one that needs 300 is not.
  return rows('guildDonateRewardRef').rows.filter(
    ({ refId, need }) => prestige >= need && !opened.includes(refId),
  );
}
