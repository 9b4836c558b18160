/*
 * Shows the chat screen on the Private channel without a chosen partner, and on the System channel
 * as the fullest case.
 */
import { ChatMainNew } from '#app/game/chat-new/chat-main-new';
import { CmdChatChannel } from '#app/generated/enums';
import { screenExample } from '#design/example';
import { server } from './example-talk';

export default screenExample(ChatMainNew, {
  prepare: () => server.activate(),
  typical: { CmdChatChannel: CmdChatChannel.Private },
  fullest: { CmdChatChannel: CmdChatChannel.System },
});
