/*
 * Fills the guild page of the ranking layer from data that the guild model already holds; it
 * requests nothing, so that data must be loaded before the layer opens. The player's own guild is
 * looked up among the rows for its details, the first three rows become the leaders, and
 * `showGuild` draws the list.
 */
import { DI } from '#app/controller/di';
import type { CmdGuildRow } from '#app/generated/messages';
import { rankText, showRank } from '#app/widgets/players/show-rank';
import { ViewGuildItem } from '#app/widgets/players/view-guild-item';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Shows the guild ranking: the leaders, the list, and the player's own guild. */
export function showGuilds(com: Component): void {
  // Without data the page still works: no rows, rank -1 and placeholder texts.
  const { rows = [], myRank = -1, myGuildId, myGuildName } = DI.ModelMgr.ModelGuild.guildLevelRankData ?? {};
  // A guild outside the listed rows isn't found. Its name and rank still show, but its leader,
  // level, members and power stay blank or get placeholders.
  const own = myGuildId ? rows.find(({ guild }) => guild.id === myGuildId)?.guild : undefined;
  com.setSelectedPage('联盟', own ? '有' : '无');
  com.tm('lb_rank').text = rankText(myRank);
  com.tm('lb_union_name').text = myGuildName || FW.G_W('暂无');
  com.tm('lb_leader.lb_leader').text = own?.presidentName || FW.G_W('暂无');
  com.tm('lb_lv').text = String(own?.level ?? '');
  com.tm('lb_num').text = own ? `${own.memberCount}/${own.maxCount}` : '--/--';
  com.tm('lb_power').text = String(own?.power ?? '');
  for (const place of [1, 2, 3]) {
    const guild = rows[place - 1]?.guild;
    com.tm(`text_playerName${place}`).text = guild?.name ?? FW.G_W('虚位以待');
    com.tm(`com_head${place}_union`, ViewGuildItem).updateByRefId(guild?.headRefId);
  }
  const list = com.tm('list', List);
  // `showGuild` doesn't use `this`, so no owner is passed.
  list.initVirtualList(undefined, showGuild, undefined, () => 'ui://排行榜/联盟_排行榜项');
  list.update(rows);
}

function showGuild(index: number, row: Component, { guild }: CmdGuildRow): void {
  // The rank comes from the position, index 0 being rank 1, so the rows must already be in ranking
  // order.
  showRank(row, index + 1);
  row.tm('lb_union_name').text = guild.name;
  row.tm('lb_leader.lb_leader').text = guild.presidentName;
  row.tm('lb_lv').text = String(guild.level);
  row.tm('lb_num').text = `${guild.memberCount}/${guild.maxCount}`;
  row.tm('lb_power').text = String(guild.power);
}
