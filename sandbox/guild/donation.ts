import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { escapeMarkup } from '#platform/text/markup';
import { guildGoods } from '#ref/shared/guild-goods';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { contribute, type Guild, GuildNews, logNews, memberOf, prestigeToday } from './guild';

const forGuild: readonly number[] = [guildGoods.prestige, guildGoods.experience];

/**
 * Donates to the guild, which gains experience. Returns the goods that the member receives.
 *
 * @param at - time of the donation, in milliseconds
 */
export function donate(
  guild: Guild,
  { world, id, role }: Player,
  { reward }: RefRow<'guildContributionRef'>,
  at = world.now,
): Goods[] {
  const [prestige, experience] = forGuild.map(
    wanted => reward.find(({ refId }) => refId === wanted)?.number ?? 0,
  );
  contribute(world, guild, memberOf(guild, id), prestige, experience, at);
  const news = `${escapeMarkup(role.nickname)}捐献了物资，联盟经验+${experience}`;
  logNews(world, guild, GuildNews.donation, news, Math.floor(at / 1000));
  return reward.filter(({ refId }) => !forGuild.includes(refId));
}

/** Prestige that all members have contributed today. */
export function prestigeOf(world: World, { members }: Guild): number {
  return members.reduce((sum, member) => sum + prestigeToday(world, member), 0);
}
