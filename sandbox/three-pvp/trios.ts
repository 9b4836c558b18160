import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { Parties, type Party, type PartyTerms, playersIn } from '#sandbox/parties/parties';
import { actionsSince } from '#sandbox/task/actions';

/** A team of three, who fight in the order of `members`. */
export interface Trio extends Party {
  /** The member whose heroes opponents don't see, or 0. */
  hidden: Int64;

  // ---- State of the season
  isSignedUp: boolean;
  score: number;
  /** Attempts left, and the time from which the next restoration is counted, in seconds. */
  attempts: number;
  since: number;
  /** Teams that are offered as opponents. */
  rivals: Int64[];
}

/** Action under which a team's attacks are counted for each member. */
export const challengeAction = 'challenged as three';

/** Teams of all servers. */
export const trios = new Parties<Trio>('teams of three');
/** The best team of the last season, as it was at its end. */
const champion = sharedState('champion of the teams of three', () => ({
  trio: undefined as Trio | undefined,
}));

export const trioSetting = settingsOf('threeVThreeConfigRef');

export const triosOf = (world: World): readonly Trio[] => trios.all(world);

export const trioOf = (player: Player): Trio => trios.findOf(player) ?? refuse('请先加入队伍');

export const powerOf = (world: World, trio: Trio): number =>
  playersIn(world, trio).reduce((sum, { role }) => sum + role.power, 0);

export function createTrio(founder: Player, terms: PartyTerms): Trio {
  const season = { isSignedUp: false, score: 0, attempts: 0, since: 0, rivals: [] };
  return trios.found(founder, terms, { hidden: 0, ...season });
}

export function dismiss(trio: Trio, player: Player): void {
  trios.removeMember(trio, player);
  if (trio.hidden === player.id) trio.hidden = 0;
}

// ---- Attempts, which are restored one by one

export function attemptsOf(trio: Trio, { seconds }: World): number {
  const [max, interval] = [trioSetting('initChallengeNum'), trioSetting('challengeRecoverTime')];
  const back = Math.floor((seconds - trio.since) / interval);
  trio.attempts = Math.min(trio.attempts + back, max);
  trio.since = trio.attempts < max ? trio.since + back * interval : seconds;
  return trio.attempts;
}

/** Time in seconds when the next attempt is restored. */
export const nextAttempt = ({ since }: Trio): number => since + trioSetting('challengeRecoverTime');

/** Signs up a team. Attempts that a member has used today in another team are deducted. */
export function signUp(trio: Trio, world: World): void {
  const today = world.today;
  const spent = Math.max(
    ...playersIn(world, trio).map(player => actionsSince(player, challengeAction, today)),
  );
  const attempts = Math.max(trioSetting('initChallengeNum') - spent, 0);
  Object.assign(trio, { isSignedUp: true, attempts, since: world.seconds });
}

// ---- Ranks

/** Teams with a score this season, the best first. */
export function standings(world: World): Trio[] {
  return triosOf(world)
    .filter(({ isSignedUp, score }) => isSignedUp && score > 0)
    .sort((one, other) => other.score - one.score);
}

/** The best team. Before the first fight of a season, that of the last one. */
export const leader = (world: World): Trio | undefined => standings(world)[0] ?? champion(world).trio;

export function crownChampion(world: World): void {
  champion(world).trio = structuredClone(standings(world)[0]);
}

/** A team's rank, from 1, or −1 without a score. */
export const placeOf = (world: World, trio: Trio): number => standings(world).indexOf(trio) + 1 || -1;
