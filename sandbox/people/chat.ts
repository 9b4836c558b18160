import { CmdChatChannel, CmdChatType, CmdRedPointType } from '#app/generated/enums';
import type { CmdChatContent, CmdChatPlayer } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import { findRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { badgeOf } from '#sandbox/red-dot/badges';
import { findConversation, recordMessage } from './conversations';
import { friendData, hasBlocked } from './friends';
import { playerCard } from './player-card';

interface ChatMessage {
  id: Int64;
  channels: readonly CmdChatChannel[];
  text: string;
  /** Time in milliseconds. */
  sent: number;
  /** Missing for announcements. */
  sender?: Int64;
  receiver?: Int64;
  /** Whether the text contains markup that the server has checked. */
  isShare?: boolean;
}

interface ChatText {
  channel: CmdChatChannel;
  text: string;
  /** The receiver of a private message. */
  to?: Player;
  isShare?: boolean;
  /** Time in milliseconds. Default: now. */
  sent?: number;
}

const maxMessages = 500;

/** Sends a chat message to all online recipients and saves it in the history. */
export function sendChatMessage(
  player: Player,
  { channel, text, to, isShare, sent = player.world.now }: ChatText,
): void {
  const { world } = player;
  const history = historyOf(player, channel, to?.id);
  const { clearedAt = 0 } = (to && findConversation(to, player.id)) ?? {};
  const message: ChatMessage = {
    id: world.newId(),
    channels: [channel],
    text,
    // Keeps the times of messages in order, and later than the receiver's last clearing of the conversation.
    sent: Math.max(sent, history?.at(-1)?.sent ?? 0, clearedAt + 1),
    sender: player.id,
    isShare,
  };
  if (to) {
    message.receiver = to.id;
    recordMessage(player, to);
    recordMessage(to, player, 1);
  }
  keep(history, message);
  const hearers = to ? [player, to] : onlineRecipients(player, channel);
  for (const hearer of hearers.filter(hearer => !hasBlocked(hearer, player.id))) {
    hearer.push('CmdChatBC', { chat: [recordOf(world, message)] });
  }
  if (!to) notifyMentions(player, channel, text);
}

/**
 * Sends an announcement without a sender. The text may contain markup: pass names of players through `escapeMarkup`.
 *
 * ```ts
 * announce(player, `${escapeMarkup(player.role.nickname)} 攻下了洛阳`, CmdChatChannel.System, CmdChatChannel.Rolling);
 * ```
 */
export function announce(player: Player, text: string, ...channels: CmdChatChannel[]): void {
  const { world } = player;
  const message = { id: world.newId(), channels, text, sent: world.now };
  for (const channel of channels) keep(historyOf(player, channel), message);
  const hearers = new Set(channels.flatMap(channel => onlineRecipients(player, channel)));
  for (const hearer of hearers) hearer.push('CmdChatBC', { chat: [recordOf(world, message)] });
}

// ---- Recipients

/** Key of the chat room that a player uses in a channel. `undefined` if the player can't use the channel. */
export function roomOf({ serverId, role }: Player, channel: CmdChatChannel): string | undefined {
  if (channel === CmdChatChannel.Cross_Server) return 'everywhere';
  if (channel === CmdChatChannel.Guild) return role.guildId ? `guild ${role.guildId}` : undefined;
  if (channel === CmdChatChannel.Zone) {
    const province = findRow('zoneCityRef', role.zoneCityRefId)?.provinceRefId;
    return province ? `server ${serverId}, province ${province}` : undefined;
  }
  return `server ${serverId}, channel ${channel}`;
}

/** Online players in the same chat room. Others read the message in the history. */
function onlineRecipients(player: Player, channel: CmdChatChannel): Player[] {
  const place = roomOf(player, channel);
  return player.world.allPlayers().filter(other => other.connection && roomOf(other, channel) === place);
}

/**
 * Counts the message on the badges of its recipients: of all members in the guild's channel, elsewhere only of
 * mentioned players.
 */
function notifyMentions(speaker: Player, channel: CmdChatChannel, text: string): void {
  const isGuild = channel === CmdChatChannel.Guild;
  if (!isGuild && !text.includes('@')) return;
  const place = roomOf(speaker, channel);
  const hearers = speaker.world.allPlayers().filter(player => roomOf(player, channel) === place);
  for (const player of isGuild ? hearers : mentionedIn(text, hearers)) {
    if (player === speaker) continue;
    if (!hasBlocked(player, speaker.id)) badgeOf(player, CmdRedPointType.chat, channel).number++;
  }
}

/** Players whose names follow an @. If several names match, the longest one counts. */
export function mentionedIn(text: string, players: readonly Player[]): Set<Player> {
  const mentioned = Array.from(text.matchAll(/@/g), ({ index }) => {
    const named = players.filter(({ role }) => text.startsWith(role.nickname, index + 1));
    const length = Math.max(...named.map(({ role }) => role.nickname.length));
    return named.filter(({ role }) => role.nickname.length === length);
  });
  return new Set(mentioned.flat());
}

// ---- History

/** The saved messages of a channel or a private conversation, the oldest first. */
function historyOf(player: Player, channel: CmdChatChannel, partner?: Int64): ChatMessage[] | undefined {
  if (channel === CmdChatChannel.Rolling) return undefined;
  const talk = partner && `talk ${[player.id, partner].sort((one, other) => one - other).join(' ')}`;
  const place = talk || roomOf(player, channel);
  return place ? player.world.featureData.get(`chat: ${place}`, () => [] as ChatMessage[]) : undefined;
}

function keep(history: ChatMessage[] | undefined, message: ChatMessage): void {
  history?.push(message);
  if (history && history.length > maxMessages) history.shift();
}

/** The history without messages of players that the reader has blocked. */
export function messagesFor(player: Player, channel: CmdChatChannel, partner?: Int64): ChatMessage[] {
  const { blocked } = friendData(player);
  const history = historyOf(player, channel, partner) ?? [];
  return history.filter(({ sender }) => !sender || !blocked.includes(sender));
}

export function recordOf(world: World, message: ChatMessage): Body<CmdChatContent> {
  const { id, channels, text, sent, sender, receiver, isShare } = message;
  const speaker = sender ? world.findPlayer(sender) : undefined;
  return {
    id,
    chatChannel: [...channels],
    msg: text,
    sendTime: sent,
    sender: speaker && speakerCard(speaker),
    chatType: isShare ? CmdChatType.ShareMsg : undefined,
    targetPlayerId: receiver,
  };
}

export function speakerCard(player: Player): Body<CmdChatPlayer> {
  const { gender, vipLevel, titleRefId, chatBubbleRefId, zoneCityRefId } = player.role;
  const serverName = servers.find(({ id }) => id === player.serverId)?.name;
  const { info } = playerCard(player);
  return { info, gender, vipLevel, titleRefId, chatBubbleRefId, zoneCityRefId, serverName };
}
