/*
 * Declares the red dots of the guild as a table of rules, in which leaves follow the server or
 * tasks and parents combine the leaves that they name. `RDGuildAll` contains `RDGuildWarAll`, so a
 * dot such as `RDGuildWarShop` reaches the top through two levels. A name in a list has to match a
 * key of a rule.
 */
import { TaskShowType } from '#app/enum/task';
import { anyOf, type BadgeRules, fromServer, fromTasks } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDGuildAll: anyOf(
    'RDGuildActive',
    'RDGuildDonate',
    'RDGuildSkill',
    'RDGuildBoss',
    'RDGuildApply',
    'RDGuildWarAll',
  ),
  RDGuildActive: fromServer(CmdRedPointType.guild_active),
  RDGuildDonate: fromServer(CmdRedPointType.guild_donate),
  RDGuildSkill: fromServer(CmdRedPointType.guild_skill),
  RDGuildBoss: fromServer(CmdRedPointType.guild_boss),
  RDGuildApply: fromServer(CmdRedPointType.guild_apply),
  RDGuildWarAll: anyOf(
    'RDGuildWarTask',
    'RDGuildWarTaskPersonal',
    'RDGuildWarChallengeCount',
    'RDGuildWarShop',
    'RDGuildWarBox',
  ),
  RDGuildWarTask: fromTasks(TaskShowType.GuildwarGuild),
  RDGuildWarTaskPersonal: fromTasks(TaskShowType.Guildwar),
  RDGuildWarChallengeCount: fromServer(CmdRedPointType.guildwar_challenge),
  RDGuildWarShop: fromServer(CmdRedPointType.guildwar_shop),
  RDGuildWarBox: fromServer(CmdRedPointType.guildwar_pool),
} satisfies BadgeRules;
