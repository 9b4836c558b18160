import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { Parties, type Party, type PartyTerms, playersIn } from '#sandbox/parties/parties';
import { actionsSince } from '#sandbox/task/actions';

/** Players who fight together, in the order of the members. */
export interface Trio extends Party {
  /** Whose heroes rivals don't see; 0 for nobody. */
  hidden: Int64;

  // ---- In this season
  isSignedUp: boolean;
  score: number;
  /** How often it can still challenge others, and since when the next time is on its way, in seconds. */
  attempts: number;
  since: number;
  /** Whom it can challenge. */
  rivals: Int64[];
}

/** Counts a team's challenges for each of its three. */
export const challenged = 'challenged as three';

/** Those of all servers. */
export const trios = new Parties<Trio>('teams of three');
/** The best of the last season, as it was then. */
const champion = sharedState('champion of the teams of three', () => ({
  trio: undefined as Trio | undefined,
}));

export const trioSetting = settingsOf('threeVThreeConfigRef');

export const triosOf = (world: World): readonly Trio[] => trios.all(world);

export const trioOf = (player: Player): Trio => trios.findOf(player) ?? refuse('请先加入队伍');

export const powerOf = (world: World, trio: Trio): number =>
  playersIn(world, trio).reduce((sum, { role }) => sum + role.power, 0);

export function foundTrio(founder: Player, terms: PartyTerms): Trio {
  const season = { isSignedUp: false, score: 0, attempts: 0, since: 0, rivals: [] };
  return trios.found(founder, terms, { hidden: 0, ...season });
}

export function dismiss(trio: Trio, player: Player): void {
  trios.removeMember(trio, player);
  if (trio.hidden === player.id) trio.hidden = 0;
}

// ---- Attempts, which come back one after the other

export function attemptsOf(trio: Trio, { seconds }: World): number {
  const [max, interval] = [trioSetting('initChallengeNum'), trioSetting('challengeRecoverTime')];
  const back = Math.floor((seconds - trio.since) / interval);
  trio.attempts = Math.min(trio.attempts + back, max);
  trio.since = trio.attempts < max ? trio.since + back * interval : seconds;
  return trio.attempts;
}

/** When the next one comes back, in seconds. */
export const nextAttempt = ({ since }: Trio): number => since + trioSetting('challengeRecoverTime');

/** Takes a team into the contest. Whoever comes from another one brings along what he has spent today. */
export function signUp(trio: Trio, world: World): void {
  const today = world.today;
  const spent = Math.max(...playersIn(world, trio).map(player => actionsSince(player, challenged, today)));
  const attempts = Math.max(trioSetting('initChallengeNum') - spent, 0);
  Object.assign(trio, { isSignedUp: true, attempts, since: world.seconds });
}

// ---- Places

/** Who has fought this season, the best first. */
export function standings(world: World): Trio[] {
  return triosOf(world)
    .filter(({ isSignedUp, score }) => isSignedUp && score > 0)
    .sort((one, other) => other.score - one.score);
}

/** The first one; before anybody has fought the first one of the last season. */
export const leader = (world: World): Trio | undefined => standings(world)[0] ?? champion(world).trio;

export function crownChampion(world: World): void {
  champion(world).trio = structuredClone(standings(world)[0]);
}

/** From 1 on; −1 without a place. */
export const placeOf = (world: World, trio: Trio): number => standings(world).indexOf(trio) + 1 || -1;
