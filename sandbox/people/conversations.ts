import { CmdChatChannel, CmdRedPointType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { setBadge } from '#sandbox/red-dot/badges';

interface Conversation {
  partner: Int64;
  unread: number;
  /** The player has thrown away everything up to this moment, in milliseconds. */
  clearedAt: number;
}

const conversations = playerState('conversations', () => ({ list: [] as Conversation[] }));

/** With whom the player has talked in private. */
export function conversationsOf(player: Player): readonly Conversation[] {
  return conversations(player).list;
}

export function findConversation(player: Player, partner: Int64): Conversation | undefined {
  return conversationsOf(player).find(talk => talk.partner === partner);
}

/** To be called for both when one has said something to the other. */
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

/** Throws away what the player has of these talks. Their partners keep theirs. */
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
