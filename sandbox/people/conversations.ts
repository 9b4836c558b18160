import { CmdChatChannel, CmdRedPointType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { setBadge } from '#sandbox/red-dot/badges';

interface Conversation {
  partner: Int64;
  unread: number;
  /** Messages up to this time are hidden from the player, in milliseconds. */
  clearedAt: number;
}

const conversations = playerState('conversations', () => ({ list: [] as Conversation[] }));

/** The player's private conversations. */
export function conversationsOf(player: Player): readonly Conversation[] {
  return conversations(player).list;
}

export function findConversation(player: Player, partner: Int64): Conversation | undefined {
  return conversationsOf(player).find(talk => talk.partner === partner);
}

/** Updates the conversation after a message. Call it for both players. */
export function recordMessage(player: Player, { id }: Player, unread = 0): void {
  const { list } = conversations(player);
  const talk = findConversation(player, id);
  if (talk) talk.unread += unread;
  else list.push({ partner: id, unread, clearedAt: 0 });
  countUnread(player);
}

export function markRead(player: Player, partners: readonly Int64[]): void {
  for (const talk of conversationsOf(player)) if (partners.includes(talk.partner)) talk.unread = 0;
  countUnread(player);
}

/** Hides the messages of these conversations from the player. Their partners still see them. */
export function clearConversations(player: Player, partners: readonly Int64[]): void {
  for (const talk of conversationsOf(player)) {
    if (partners.includes(talk.partner)) Object.assign(talk, { unread: 0, clearedAt: player.world.now });
  }
  countUnread(player);
}

function countUnread(player: Player): void {
  const unread = conversationsOf(player).reduce((sum, talk) => sum + talk.unread, 0);
  setBadge(player, CmdRedPointType.chat, unread, CmdChatChannel.Private);
}
