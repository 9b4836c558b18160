import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Int64 } from '#framework/proto/int64';
import { rivals } from '../contests/rivals';
import { playerState, sharedState } from '../feature-state';
import { isPerson } from '../people/presence';
import type { Player } from '../player';
import { refuse } from '../refusal';
import type { World } from '../world';
import { memberInfo, tellMembers, trioInfo } from './messages';
import { seekersFor } from './people';
import { admit, findTrio, findTrioOf, isFull, type Trio, triosOf } from './trios';

/** Something that one of the people is going to do. */
interface Plan {
  /** In milliseconds. */
  at: number;
  who: Int64;
  trio: Int64;
  does: 'join' | 'let in' | 'invite';
  /** Whom he lets in or invites. */
  whom?: Int64;
}

const second = 1000;

const plans = sharedState('plans for teams of three', () => ({ list: [] as Plan[] }));
/** The teams that would like to have a player. */
const invitations = playerState('invitations to teams of three', () => ({
  from: [] as Int64[],
  /** The season in which people have last thought of him. */
  season: 0,
}));

// ---- Joining

/** Why somebody can't join a team; nothing when he can. Whoever is invited need not be strong enough. */
export function obstacleTo(player: Player, trio: Trio): string | undefined {
  const { level, power } = player.role;
  if (findTrioOf(player)) return '你已经有队伍，无法加入';
  if (isFull(trio)) return '队伍已满员';
  if (isInvited(player, trio)) return undefined;
  if (level < trio.levelLimit) return '等级未达到队伍要求';
  if (power < trio.powerLimit) return '战力未达到队伍要求';
  return trio.applicants.includes(player.id) ? '已申请，请等待队长批准' : undefined;
}

/** Lets somebody into a team, or has him wait for its captain. Gives whether he is in. */
export function join(player: Player, trio: Trio): boolean {
  const { world } = player;
  const obstacle = obstacleTo(player, trio);
  if (obstacle) refuse(obstacle);
  if (trio.isScreened && !isInvited(player, trio)) {
    apply(player, trio);
    return false;
  }
  admit(trio, player);
  invitations(player).from = [];
  tellMembers(world, trio, player);
  return true;
}

function apply(player: Player, trio: Trio): void {
  const { world, id } = player;
  trio.applicants.push(id);
  const captain = world.findPlayer(trio.captain);
  if (!captain) return;
  if (isPerson(captain)) plan(captain, 10 + world.random.below(30), trio, 'let in', id);
  else if (captain.connection) {
    captain.push('CmdThreeVThreeApplyBC', { players: applicantsOf(world, trio) });
  }
}

export function letIn(trio: Trio, applicant: Player): void {
  if (!trio.applicants.includes(applicant.id)) refuse('申请已失效');
  if (isFull(trio)) refuse('队伍已满员');
  admit(trio, applicant);
  tellMembers(applicant.world, trio);
}

export const applicantsOf = (world: World, { applicants }: Trio) =>
  applicants.flatMap(id => world.findPlayer(id) ?? []).map(player => memberInfo(player));

// ---- Invitations

/** The teams that still have a place for a player whom they have asked. */
export const invitersOf = (player: Player): Trio[] =>
  invitations(player).from.flatMap(id => findTrio(player.world, id) ?? []);

export const isInvited = (player: Player, { id }: Trio): boolean => invitations(player).from.includes(id);

export function forgetInvitations(player: Player): void {
  invitations(player).from = [];
}

export function invite(trio: Trio, player: Player): void {
  const { world } = player;
  if (findTrioOf(player)) refuse('该玩家已有队伍');
  if (isFull(trio)) refuse('队伍已满员');
  if (isInvited(player, trio)) refuse('已邀请过该玩家');
  invitations(player).from.push(trio.id);
  if (isPerson(player)) plan(player, 5 + world.random.below(20), trio, 'join');
  const teamInfo = invitersOf(player).map(inviter => trioInfo(player, inviter));
  if (player.connection) player.push('CmdThreeVThreeInviteBC', { teamInfo });
}

/** Players without a team, those of the same server first. */
export function freePlayers(player: Player, number: number): Player[] {
  const { world, serverId } = player;
  const trio = findTrioOf(player);
  const free = rivals(world, eCARD_FUNCTION_TYPE.threeVThree).filter(
    other => other !== player && !findTrioOf(other) && !(trio && isInvited(other, trio)),
  );
  return pickSome(world, free, number, other => other.serverId === serverId);
}

/** Teams that still have a place, those of the same server first. */
export function openTrios(player: Player, number: number): Trio[] {
  const { world, serverId } = player;
  const open = triosOf(world).filter(trio => !isFull(trio) && !trio.members.includes(player.id));
  return pickSome(world, open, number, trio => world.findPlayer(trio.captain)?.serverId === serverId);
}

function pickSome<Element>(
  { random }: World,
  all: readonly Element[],
  number: number,
  isNear: (element: Element) => boolean,
): Element[] {
  const left = [...all];
  while (left.length > number) {
    const far = left.filter(element => !isNear(element));
    left.splice(left.indexOf(random.pick(far.length ? far : left)), 1);
  }
  return left.sort((one, other) => Number(isNear(other)) - Number(isNear(one)));
}

// ---- What people do

/** Lets somebody think about the new team of a player. */
export function awaitSeeker(founder: Player, trio: Trio): void {
  const [seeker] = seekersFor(founder, trio);
  if (seeker) plan(seeker, 40 + founder.world.random.below(80), trio, 'join');
}

/** Lets a team ask a player who has none, once in a season. */
export function awaitInvitation(player: Player, season: number): void {
  const state = invitations(player);
  if (state.season === season || findTrioOf(player)) return;
  state.season = season;
  const [trio] = openTrios(player, 1);
  const captain = trio && player.world.findPlayer(trio.captain);
  if (captain && isPerson(captain)) {
    plan(captain, 20 + player.world.random.below(40), trio, 'invite', player.id);
  }
}

function plan(who: Player, seconds: number, trio: Trio, does: Plan['does'], whom?: Int64): void {
  const at = who.world.now + seconds * second;
  plans(who.world).list.push({ at, who: who.id, trio: trio.id, does, whom });
}

export function carryOutPlans(world: World): void {
  const state = plans(world);
  const due = state.list.filter(({ at }) => at <= world.now);
  if (!due.length) return;
  state.list = state.list.filter(({ at }) => at > world.now);
  for (const each of due) carryOut(world, each);
}

/** Things may have changed since somebody thought of it: then he does nothing. */
function carryOut(world: World, { who, trio: id, does, whom }: Plan): void {
  const [person, other, trio] = [world.findPlayer(who), world.findPlayer(whom ?? who), findTrio(world, id)];
  if (!person || !other || !trio || isFull(trio) || findTrioOf(other)) return;
  if (does === 'join' && !obstacleTo(person, trio)) join(person, trio);
  if (does === 'let in' && trio.applicants.includes(other.id)) letIn(trio, other);
  if (does === 'invite' && !isInvited(other, trio)) invite(trio, other);
}
