import type { CmdGuildRow } from '#app/generated/messages';
import { ViewGuildItem } from '#app/widgets/players/view-guild-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

const cloths = ['红', '蓝', '绿', '紫'];

/** Shows a guild in a list. The colour of the flag depends on the guild's id, so that it never changes. */
export function showGuild(row: Component, { guild, levelLimit }: CmdGuildRow): void {
  row.setSelectedPage('旗色', cloths[Number(BigInt(guild.id) % BigInt(cloths.length))]);
  row.tm('com_icon', ViewGuildItem).updateByRefId(guild.headRefId);
  row.tm('lb_name').text = guild.name;
  row.tm('lb_leader').text = guild.presidentName;
  row.tm('lb_num').text = `${guild.memberCount}/${guild.maxCount}`;
  row.tm('lb_lv_limit').text = levelLimit > 0 ? StringUtil.format(FW.G_W('等级到达{0}级'), levelLimit) : '';
}
