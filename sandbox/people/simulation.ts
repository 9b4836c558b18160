import { CmdChatChannel } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import { hour, minute, second, secondsPerHour } from '#sandbox/core/durations';
import { dailyState, playerState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { Refusal } from '#sandbox/core/refusal';
import type { World } from '#sandbox/core/world';
import { botsOf } from './bots';
import { mentionedIn, roomOf, sendChatMessage } from './chat';
import { applyTo, areFriends, befriend, friendData, hasBlocked, sendPoints } from './friends';
import { isBot, secondsAway } from './presence';
import { answers, talks } from './talk';

/** A bot's delayed action. */
interface Plan {
  /** Time in milliseconds. */
  at: number;
  who: Int64;
  does: 'say' | 'ask for friendship' | 'agree' | 'send a gift';
  to?: Int64;
  channel?: CmdChatChannel;
  text?: string;
}

/** Extra seconds before an offline bot reacts. */
const offlineDelay = 900;

/** Maximum age of conversations that are simulated after a long time without players. */
const maxTalkAge = hour;
/** Conversations are chosen in steps of this size, so that neighbours in the list don't follow each other. */
const talkStep = 7;
/** Bots don't ask a player with this many friends for friendship. */
const maxFriends = 5;

const botPlans = sharedState('life of the people', () => ({
  plans: [] as Plan[],
  /** Time of the next conversation, by server. */
  nextTalk: {} as Record<number, number>,
  /** Number of conversations so far. It selects the next one. */
  talks: 0,
}));
const acquaintances = playerState('acquaintances', () => ({ next: 0 }));
const giftsPlanned = dailyState('gifts planned', () => ({ from: [] as Int64[] }));

/**
 * Simulates what the bots of the player's server have done since the last call: they chat, reply, make friends and send
 * gifts. It runs after requests of players.
 */
export function simulateBots(player: Player): void {
  const { world } = player;
  if (!botsOf(world, player.serverId).length) return;
  planTalks(player);
  planFriendship(player);
  const state = botPlans(world);
  const isDue = ({ at }: Plan) => at <= world.now;
  const due = state.plans.filter(isDue).sort((one, other) => one.at - other.at);
  if (!due.length) return;
  state.plans = state.plans.filter(plan => !isDue(plan));
  for (const plan of due) carryOut(world, plan);
}

/** Schedules a bot's reply to a message: by the conversation's partner, a mentioned bot or, sometimes, a random one. */
export function planReply(player: Player, text: string, channel: CmdChatChannel, partner?: Player): void {
  const bot = partner ?? findAnswerer(player, text, channel);
  if (!bot || !isBot(bot)) return;
  const { random } = player.world;
  const [, fitting] = answers.find(([to]) => to.test(text)) ?? [/./, ['#4#']];
  const answer = random.pick(fitting);
  planFor(bot, 4 + random.below(16), {
    does: 'say',
    channel,
    text: partner ? answer : `[u]@${player.role.nickname}[/u] ${answer}`,
    to: partner && player.id,
  });
}

function findAnswerer(player: Player, text: string, channel: CmdChatChannel): Player | undefined {
  const { world } = player;
  const place = roomOf(player, channel);
  const hearers = botsOf(world).filter(bot => roomOf(bot, channel) === place);
  const [named] = mentionedIn(text, hearers);
  const awake = hearers.filter(bot => !secondsAway(bot));
  return named ?? (awake.length && !world.random.below(3) ? world.random.pick(awake) : undefined);
}

/** Schedules a bot's acceptance of a friendship. */
export function planFriendshipAnswer(bot: Player, { id }: Player): void {
  if (isBot(bot)) planFor(bot, 10 + bot.world.random.below(50), { does: 'agree', to: id });
}

/** Schedules an action. Offline bots take longer. */
function planFor(bot: Player, seconds: number, what: Omit<Plan, 'at' | 'who'>): void {
  const delay = secondsAway(bot) ? offlineDelay + 10 * seconds : seconds;
  plan(bot.world, delay, { ...what, who: bot.id });
}

function plan(world: World, seconds: number, what: Omit<Plan, 'at'>): void {
  botPlans(world).plans.push({ ...what, at: world.now + seconds * second });
}

// ---- Regular actions of bots

/** The lines of the next conversation that fits the time of day. */
function nextTalkAt(state: { talks: number }, moment: number): readonly string[] {
  const hour = TimeUtil.time2Date(moment).hours;
  for (;;) {
    const { lines, hours: [from, until] = [0, 24] } = talks[(state.talks++ * talkStep) % talks.length];
    if (from <= hour && hour < until) return lines;
  }
}

function planTalks({ world, serverId }: Player): void {
  const state = botPlans(world);
  const { nextTalk, plans } = state;
  const { now, random } = world;
  let next = Math.max(nextTalk[serverId] ?? 0, now - maxTalkAge);
  for (; next <= now; next += (3 + random.below(8)) * minute) {
    const channel = random.below(4) ? CmdChatChannel.World : CmdChatChannel.Cross_Server;
    const bots = channel === CmdChatChannel.World ? botsOf(world, serverId) : botsOf(world);
    const awake = bots.filter(bot => !secondsAway(bot));
    if (awake.length < 2) continue;
    const first = random.below(awake.length);
    const speakers = [awake[first], awake[(first + 1) % awake.length]];
    let at = next;
    nextTalkAt(state, next).forEach((text, line) => {
      plans.push({ at, who: speakers[line % 2].id, does: 'say', channel, text });
      at += (10 + random.below(20)) * second;
    });
  }
  nextTalk[serverId] = next;
}

function planFriendship(player: Player): void {
  const { world, serverId } = player;
  const { friends } = friendData(player);
  const bots = botsOf(world, serverId);
  const { random, now } = world;

  const next = acquaintances(player);
  next.next ||= now + 5 * minute;
  if (now >= next.next) {
    next.next = now + (1 + random.below(5)) * hour;
    const strangers = bots.filter(bot => !secondsAway(bot) && !areFriends(player, bot));
    if (friends.length < maxFriends && strangers.length) {
      plan(world, 0, { who: random.pick(strangers).id, does: 'ask for friendship', to: player.id });
    }
  }

  const { from } = giftsPlanned(player);
  for (const { id } of bots.filter(({ id }) => friends.includes(id) && !from.includes(id))) {
    from.push(id);
    plan(world, 60 + random.below(secondsPerHour), { who: id, does: 'send a gift', to: player.id });
  }
}

// ---- Carrying out actions

function carryOut(
  world: World,
  { who, does, to = 0, channel = CmdChatChannel.World, text = '', at }: Plan,
): void {
  const bot = world.findPlayer(who);
  const player = world.findPlayer(to);
  if (!bot || (to && !player)) return;
  if (does === 'say') {
    if (!player || !hasBlocked(player, who)) sendChatMessage(bot, { channel, text, to: player, sent: at });
    return;
  }
  if (!player) return;
  try {
    if (does === 'ask for friendship') applyTo(bot, player);
    else if (does === 'send a gift') sendPoints(bot, player);
    else if (friendData(bot).applicants.includes(to)) befriend(bot, player);
  } catch (error) {
    // Ignores refusals: the situation may have changed since the action was planned.
    if (!(error instanceof Refusal)) throw error;
  }
}
