/*
 * Builds the badge of the whole chat from one badge per listed channel, each taken from the
 * server's red point for chat on that channel.
 */
import { type BadgeRules, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdChatChannel, CmdRedPointType } from '#app/generated/enums';

const chatChannels = [
  CmdChatChannel.World,
  CmdChatChannel.Guild,
  CmdChatChannel.System,
  CmdChatChannel.Zone,
  CmdChatChannel.Cross_Server,
  CmdChatChannel.Private,
];

export default {
  RDChatAll: perKey(
    () => chatChannels,
    'RDChatTabBtn',
    channel => fromServer(CmdRedPointType.chat, channel),
  ),
} satisfies BadgeRules;
