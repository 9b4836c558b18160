/*
 * Answers the client's chat requests: sending, paging through messages, listing private
 * conversations, and marking or clearing them. A new message is first checked as a share or as
 * plain text, then against its channel or partner, and only then sent, after which a reply may be
 * planned. Unread private messages are tracked per conversation and unread public ones by a badge
 * per channel, so marking as read branches on the channel.
 */
import { CmdChatChannel, CmdChatType, CmdRedPointType } from '#app/generated/enums';
import type { CmdChatPrivateTabItem } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { settingsOf } from '#sandbox/core/tables';
import { messagesFor, recordOf, roomOf, sendChatMessage, speakerCard } from '#sandbox/people/chat';
import {
  clearConversations,
  conversationsOf,
  findConversation,
  markRead,
} from '#sandbox/people/conversations';
import { hasBlocked } from '#sandbox/people/friends';
import { planReply } from '#sandbox/people/simulation';
import { setBadge } from '#sandbox/red-dot/badges';
import { checkShare } from './shares';

const maxMessages = 50;
const maxFaces = 5;

/**
 * Time of the last plain message that passed `checkMessage`, in milliseconds. Shares neither read
 * nor set it.
 */
const speech = playerState('speech', () => ({ last: 0 }));

/** Channels that players can write to, with the refusal for players who can't use them yet. */
const openChannels: Partial<Record<number, string>> = {
  [CmdChatChannel.World]: '',
  [CmdChatChannel.Cross_Server]: '',
  [CmdChatChannel.Guild]: '请先加入联盟',
  [CmdChatChannel.Zone]: '请先选择籍贯',
};

export default handlers({
  CmdChatSendReqMsg(player, { chatChannel: channel, chatType, msg: text, targetPlayerId }) {
    const isShare = chatType === CmdChatType.ShareMsg;
    if (isShare) checkShare(player, text);
    else checkMessage(player, text);
    if (channel === CmdChatChannel.Private) {
      const to = partnerOf(player, targetPlayerId);
      sendChatMessage(player, { channel, text, to, isShare });
      // In private, shares get a planned reply too. In public channels only plain messages do.
      planReply(player, text, channel, to);
      return;
    }
    // A channel missing from the table is refused at once. For the others, the text found here
    // becomes the refusal if the player has no room there.
    const reason = openChannels[channel] ?? refuse('不能在此频道发言');
    if (!roomOf(player, channel)) refuse(reason);
    sendChatMessage(player, { channel, text, isShare });
    if (!isShare) planReply(player, text, channel);
  },

  /** Returns the messages before a given one, or the latest. Requesting the latest marks a public channel as read. */
  CmdChatInfoListReqMsg(player, { channel, chatContentId, number, targetPlayerId }) {
    const isPrivate = channel === CmdChatChannel.Private;
    if (!isPrivate && !chatContentId) setBadge(player, CmdRedPointType.chat, 0, channel);
    const messages = isPrivate ? talkWith(player, targetPlayerId) : messagesFor(player, channel);
    // The given message itself is left out, so a client can pass the oldest id it has to get the
    // page before it.
    const earlier = chatContentId ? messages.filter(({ id }) => id < chatContentId) : messages;
    // Turns 0 into 1 and 200 into 50. The lower limit matters because `slice(-0)` would return the
    // whole list.
    const wanted = Math.min(Math.max(number, 1), maxMessages);
    return { chat: earlier.slice(-wanted).map(message => recordOf(player.world, message)) };
  },

  // `contact` returns `undefined` for partners who aren't to be listed, and the empty array makes
  // `flatMap` drop them.
  CmdChatPrivateTabReqMsg: player => ({
    tab: conversationsOf(player).flatMap(({ partner }) => contact(player, partner) ?? []),
  }),

  CmdChatPrivateReadReqMsg(player, { targetPlayerIds }) {
    markRead(player, targetPlayerIds);
  },

  CmdChatPrivateDeleteReqMsg(player, { targetPlayerIds }) {
    clearConversations(player, targetPlayerIds);
  },

  CmdChatMarkReadReqMsg(player, { chatChannel, targetPlayerId }) {
    if (chatChannel === CmdChatChannel.Private) markRead(player, [targetPlayerId]);
    else setBadge(player, CmdRedPointType.chat, 0, chatChannel);
  },
});

function checkMessage(player: Player, text: string): void {
  const { now } = player.world;
  const limit = settingsOf('constantConfigRef');
  if (!text.trim()) refuse('内容不能为空');
  // Markup of mentions doesn't count.
  if ([...text.replaceAll(/\[\/?u\]/g, '')].length > limit('chatWordMax')) refuse('内容过长');
  // Counts codes such as #7# or #12#. Five pass, a sixth is refused. Without any, `match` returns
  // null, hence the default.
  if ((text.match(/#\d{1,2}#/g)?.length ?? 0) > maxFaces) refuse('主公一口气说的话太多了啦');
  const { last } = speech(player);
  // The setting is in seconds: with 3, a message 2999 ms after the last is refused, and one after
  // 3000 ms passes.
  if (now - last < 1000 * limit('chatCD')) refuse('发送太频繁，请稍后再试');
  // Reached only after all checks have passed, so refused attempts don't prolong the wait.
  speech(player).last = now;
}

function partnerOf(player: Player, id: Int64): Player {
  const partner = player.world.getPlayer(id);
  if (partner === player) refuse('不能和自己私聊');
  if (hasBlocked(player, id)) refuse('对方在您的黑名单中');
  if (hasBlocked(partner, player.id)) refuse('对方拒绝接收您的消息');
  return partner;
}

/** Returns the messages of a private conversation since the player last cleared it. */
function talkWith(player: Player, partner: Int64) {
  const { clearedAt = 0 } = findConversation(player, partner) ?? {};
  const messages = partner ? messagesFor(player, CmdChatChannel.Private, partner) : [];
  // A message sent in the very millisecond of the clearing stays hidden.
  return messages.filter(({ sent }) => sent > clearedAt);
}

function contact(player: Player, id: Int64): Body<CmdChatPrivateTabItem> | undefined {
  const partner = player.world.findPlayer(id);
  // Cleared messages are already filtered out here, so a cleared conversation leaves the list
  // until a newer message arrives.
  const last = talkWith(player, id).at(-1);
  // Only the player's own block hides the entry. A partner who has blocked the player stays
  // listed.
  if (!partner || !last || hasBlocked(player, id)) return undefined;
  return {
    cmdChatPlayer: speakerCard(partner),
    lastChatContent: last.text,
    lastChatTime: last.sent,
    unreadNumber: findConversation(player, id)?.unread,
  };
}
