import { type BadgeRules, fromServer, perKey } from '#app/game/red-dot/badge-rules';
import { CmdChatChannel, CmdRedPointType } from '#app/generated/enums';

/** Private messages are marked at the friend who sent them. */
const chatChannels = [
  CmdChatChannel.World,
  CmdChatChannel.Guild,
  CmdChatChannel.System,
  CmdChatChannel.Zone,
  CmdChatChannel.Cross_Server,
];

export default {
  RDChatAll: perKey(
    () => chatChannels,
    'RDChatTabBtn',
    channel => fromServer(CmdRedPointType.chat, channel),
  ),
} satisfies BadgeRules;
