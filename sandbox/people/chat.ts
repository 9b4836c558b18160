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
import { circleOf, hasBlocked } from './friends';
import { playerCard } from './player-card';

/** A message as it is kept. */
interface ChatMessage {
  id: Int64;
  channels: readonly CmdChatChannel[];
  text: string;
  /** In milliseconds. */
  sent: number;
  /** Nobody for a notice. */
  sender?: Int64;
  receiver?: Int64;
  /** Whether the text is markup that this server has checked. */
  isShare?: boolean;
}

interface Words {
  channel: CmdChatChannel;
  text: string;
  /** The partner of a private talk. */
  to?: Player;
  isShare?: boolean;
  /** In milliseconds; now without it. */
  sent?: number;
}

const maxMessages = 500;

/** Says something in a player's name. Whoever may hear it is told, and finds it in the history later. */
export function say(player: Player, { channel, text, to, isShare, sent = player.world.now }: Words): void {
  const { world } = player;
  const history = historyOf(player, channel, to?.id);
  const { clearedAt = 0 } = (to && findConversation(to, player.id)) ?? {};
  const message: ChatMessage = {
    id: world.newId(),
    channels: [channel],
    text,
    // What comes later never has an earlier time: not even than the moment when its hearer threw away their talk.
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
 * Tells something to everybody who hears the player on these channels, in nobody's name. The text has markup: put
 * names that players chose through `escapeMarkup`.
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

// ---- Who hears it

/** Players with the same place hear each other. Who has none can't use the channel. */
export function placeOf({ serverId, role }: Player, channel: CmdChatChannel): string | undefined {
  if (channel === CmdChatChannel.Cross_Server) return 'everywhere';
  if (channel === CmdChatChannel.Guild) return role.guildId ? `guild ${role.guildId}` : undefined;
  if (channel === CmdChatChannel.Zone) {
    const province = findRow('zoneCityRef', role.zoneCityRefId)?.provinceRefId;
    return province ? `server ${serverId}, province ${province}` : undefined;
  }
  return `server ${serverId}, channel ${channel}`;
}

/** Those who are there to be told. The others find it in the history. */
function onlineRecipients(player: Player, channel: CmdChatChannel): Player[] {
  const place = placeOf(player, channel);
  return player.world.allPlayers().filter(other => other.connection && placeOf(other, channel) === place);
}

/** On public channels only what is for the player lights his badge; in his guild everything is. */
function notifyMentions(speaker: Player, channel: CmdChatChannel, text: string): void {
  const isGuild = channel === CmdChatChannel.Guild;
  if (!isGuild && !text.includes('@')) return;
  const place = placeOf(speaker, channel);
  const hearers = speaker.world.allPlayers().filter(player => placeOf(player, channel) === place);
  for (const player of isGuild ? hearers : mentionedIn(text, hearers)) {
    if (player === speaker) continue;
    if (!hasBlocked(player, speaker.id)) badgeOf(player, CmdRedPointType.chat, channel).number++;
  }
}

/** Players whose names follow an @. If one name begins like another, the longer one counts. */
export function mentionedIn(text: string, players: readonly Player[]): Set<Player> {
  const mentioned = Array.from(text.matchAll(/@/g), ({ index }) => {
    const named = players.filter(({ role }) => text.startsWith(role.nickname, index + 1));
    const length = Math.max(...named.map(({ role }) => role.nickname.length));
    return named.filter(({ role }) => role.nickname.length === length);
  });
  return new Set(mentioned.flat());
}

// ---- What was said

/** The kept messages of a channel or of a private talk, the oldest first. */
function historyOf(player: Player, channel: CmdChatChannel, partner?: Int64): ChatMessage[] | undefined {
  if (channel === CmdChatChannel.Rolling) return undefined;
  const talk = partner && `talk ${[player.id, partner].sort((one, other) => one - other).join(' ')}`;
  const place = talk || placeOf(player, channel);
  return place ? player.world.featureData.get(`chat: ${place}`, () => [] as ChatMessage[]) : undefined;
}

function keep(history: ChatMessage[] | undefined, message: ChatMessage): void {
  history?.push(message);
  if (history && history.length > maxMessages) history.shift();
}

/** What a player may read of a channel or of a private talk. */
export function messagesFor(player: Player, channel: CmdChatChannel, partner?: Int64): ChatMessage[] {
  const { blocked } = circleOf(player);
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
