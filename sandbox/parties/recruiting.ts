import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Int64 } from '#framework/proto/int64';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { second } from '#sandbox/core/durations';
import { playerState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { isFull, type Parties, type Party } from './parties';

interface Rules<Kind extends Party> {
  parties: Parties<Kind>;
  /** Only players who have unlocked this function can join. */
  requiredFunction: eCARD_FUNCTION_TYPE;
  /** Notifies the members of a change, except the player who made it. */
  notifyMembers(world: World, party: Kind, except?: Player): void;
  /** Notifies the captain that the applicants have changed. */
  notifyCaptain(captain: Player, party: Kind): void;
  /** Notifies a player of an invitation. */
  notifyInvited(player: Player, party: Kind, by: Player): void;
}

/** A bot's delayed action. */
interface Plan {
  /** Time in milliseconds. */
  at: number;
  who: Int64;
  band: Int64;
  does: 'join' | 'let in' | 'invite';
  /** The player whom the bot admits or invites. */
  whom?: Int64;
}

/** Applications and invitations to parties. Bots apply, invite and admit members, too. */
export class Recruiting<Kind extends Party> {
  private readonly plans;
  private readonly invitations;

  constructor(private readonly rules: Rules<Kind>) {
    const { name } = rules.parties;
    this.plans = sharedState(`plans for ${name}`, () => ({ list: [] as Plan[] }));
    this.invitations = playerState(`invitations to ${name}`, () => ({
      /** Ids of the parties that have invited the player. */
      from: [] as Int64[],
      /** The last season in which bots have considered inviting the player. */
      season: 0,
    }));
    rules.parties.onApplicantLost = (world, party) => this.notifyCaptain(world, party);
  }

  private get parties(): Parties<Kind> {
    return this.rules.parties;
  }

  // ---- Joining

  /**
   * Returns why a player can't join a party, or `undefined`. Invited players don't need the minimum level and power.
   */
  obstacleTo(player: Player, party: Kind): string | undefined {
    const { level, power } = player.role;
    if (this.parties.findOf(player)) return '你已经有队伍，无法加入';
    if (isFull(party)) return '队伍已满员';
    if (this.isInvited(player, party)) return undefined;
    if (level < party.levelLimit) return '等级未达到队伍要求';
    if (power < party.powerLimit) return '战力未达到队伍要求';
    return party.applicants.includes(player.id) ? '已申请，请等待队长批准' : undefined;
  }

  /** Joins a party or applies to its captain. Returns whether the player has joined. */
  join(player: Player, party: Kind): boolean {
    const obstacle = this.obstacleTo(player, party);
    if (obstacle) refuse(obstacle);
    if (party.isScreened && !this.isInvited(player, party)) {
      this.apply(player, party);
      return false;
    }
    this.parties.addMember(party, player);
    this.clearInvitations(player);
    this.rules.notifyMembers(player.world, party, player);
    return true;
  }

  private apply({ world, id }: Player, party: Kind): void {
    party.applicants.push(id);
    const captain = world.findPlayer(party.captain);
    if (captain && isBot(captain)) this.plan(captain, 10 + world.random.below(30), party, 'let in', id);
    this.notifyCaptain(world, party);
  }

  private notifyCaptain(world: World, party: Kind): void {
    const captain = world.findPlayer(party.captain);
    if (captain?.connection) this.rules.notifyCaptain(captain, party);
  }

  admit(party: Kind, applicant: Player): void {
    if (!party.applicants.includes(applicant.id)) refuse('申请已失效');
    if (isFull(party)) refuse('队伍已满员');
    this.parties.addMember(party, applicant);
    this.clearInvitations(applicant);
    this.rules.notifyMembers(applicant.world, party);
  }

  // ---- Invitations

  /** Parties that have invited the player. */
  invitersOf(player: Player): Kind[] {
    return this.invitations(player).from.flatMap(id => this.parties.find(player.world, id) ?? []);
  }

  isInvited(player: Player, { id }: Kind): boolean {
    return this.invitations(player).from.includes(id);
  }

  clearInvitations(player: Player): void {
    this.invitations(player).from = [];
  }

  /** Invites a player to the party of `by`. */
  invite(by: Player, player: Player): void {
    const party = this.parties.findOf(by) ?? refuse('请先加入队伍');
    if (this.parties.findOf(player)) refuse('该玩家已有队伍');
    if (isFull(party)) refuse('队伍已满员');
    if (this.isInvited(player, party)) refuse('已邀请过该玩家');
    this.invitations(player).from.push(party.id);
    if (isBot(player)) this.plan(player, 5 + player.world.random.below(20), party, 'join');
    if (player.connection) this.rules.notifyInvited(player, party, by);
  }

  /** Random players without a party. Those of the same server are preferred. */
  playersWithoutParty(player: Player, number: number): Player[] {
    const { world, serverId } = player;
    const party = this.parties.findOf(player);
    const free = eligiblePlayers(world, this.rules.requiredFunction).filter(
      other => other !== player && !this.parties.findOf(other) && !(party && this.isInvited(other, party)),
    );
    return pickNearFirst(world, free, number, other => other.serverId === serverId);
  }

  /** Random parties with a free slot. Those of the same server are preferred. */
  openParties(player: Player, number: number): Kind[] {
    const { world, serverId } = player;
    const open = this.parties
      .all(world)
      .filter(party => !isFull(party) && !party.members.includes(player.id));
    return pickNearFirst(
      world,
      open,
      number,
      party => world.findPlayer(party.captain)?.serverId === serverId,
    );
  }

  // ---- Bots

  /** Bots without a party that meet its limits, those of similar power first. */
  botsFor({ role, world }: Player, { powerLimit, levelLimit }: Kind): Player[] {
    return eligiblePlayers(world, this.rules.requiredFunction)
      .filter(bot => isBot(bot) && !this.parties.findOf(bot))
      .filter(bot => bot.role.level >= levelLimit && bot.role.power >= powerLimit)
      .sort((one, other) => Math.abs(one.role.power - role.power) - Math.abs(other.role.power - role.power));
  }

  /** Schedules a bot to join a player's new party. */
  planBotToJoin(founder: Player, party: Kind): void {
    const [seeker] = this.botsFor(founder, party);
    if (seeker) this.plan(seeker, 40 + founder.world.random.below(80), party, 'join');
  }

  /** Schedules an invitation from a bot's party if the player has none. This happens once a season. */
  planInvitation(player: Player, season: number): void {
    const state = this.invitations(player);
    if (state.season === season || this.parties.findOf(player)) return;
    state.season = season;
    const [party] = this.openParties(player, 1);
    const captain = party && player.world.findPlayer(party.captain);
    if (captain && isBot(captain)) {
      this.plan(captain, 20 + player.world.random.below(40), party, 'invite', player.id);
    }
  }

  private plan(who: Player, seconds: number, party: Kind, does: Plan['does'], whom?: Int64): void {
    const at = who.world.now + seconds * second;
    this.plans(who.world).list.push({ at, who: who.id, band: party.id, does, whom });
  }

  carryOutPlans(world: World): void {
    const state = this.plans(world);
    const due = state.list.filter(({ at }) => at <= world.now);
    if (!due.length) return;
    state.list = state.list.filter(({ at }) => at > world.now);
    for (const each of due) this.carryOut(world, each);
  }

  /** Does nothing if the situation has changed since the action was planned. */
  private carryOut(world: World, { who, band: id, does, whom }: Plan): void {
    const { parties } = this;
    const [bot, other, party] = [
      world.findPlayer(who),
      world.findPlayer(whom ?? who),
      parties.find(world, id),
    ];
    if (!bot || !other || !party || isFull(party) || parties.findOf(other)) return;
    if (does === 'join' && !this.obstacleTo(bot, party)) this.join(bot, party);
    if (does === 'let in' && party.applicants.includes(other.id)) this.admit(party, other);
    if (does === 'invite' && party.members.includes(who) && !this.isInvited(other, party)) {
      this.invite(bot, other);
    }
  }
}

function pickNearFirst<Element>(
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
