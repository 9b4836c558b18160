/*
 * Shows the chat screen on the World channel, and for the fullest case in the private chat with
 * friend.
 */
import { ChatMainNew } from '#app/game/chat-new/chat-main-new';
import { CmdChatChannel } from '#app/generated/enums';
import { screenExample } from '#design/example';
import { friend, server } from './example-talk';

export default screenExample(ChatMainNew, {
  // The history already exists once example-talk is imported; this only activates its server.
  prepare: () => server.activate(),
  typical: { CmdChatChannel: CmdChatChannel.World },
  fullest: { CmdChatChannel: CmdChatChannel.Private, privateChatPlayerUid: friend.id },
});
