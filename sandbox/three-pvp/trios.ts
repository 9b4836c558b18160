import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '../feature-state';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { getRow } from '../tables';
import type { World } from '../world';

/** Up to three players who fight together. */
export interface Trio {
  id: Int64;
  name: string;
  captain: Int64;
  /** In the order in which they fight. */
  members: Int64[];
  /** Whose heroes rivals don't see; 0 for nobody. */
  hidden: Int64;
  /** Who can join; −1 for everybody. */
  powerLimit: number;
  levelLimit: number;
  /** Whether the captain has to let everybody in. */
  isScreened: boolean;
  applicants: Int64[];

  // ---- In this season
  isSignedUp: boolean;
  score: number;
  /** How often it can still challenge others, and since when the next time is on its way, in seconds. */
  attempts: number;
  since: number;
  /** Whom it can challenge. */
  rivals: Int64[];
}

export type TrioTerms = Pick<Trio, 'name' | 'powerLimit' | 'levelLimit' | 'isScreened'>;

export const trioSize = 3;

const trios = sharedState('teams of three', () => ({
  list: [] as Trio[],
  /** The best of the last season, as it was then. */
  champion: undefined as Trio | undefined,
}));

// biome-ignore lint/suspicious/noExplicitAny: settings are of any kind
export const trioSetting = (key: string): any => getRow('threeVThreeConfigRef', key, 'key').value;

/** Those of all servers. */
export const triosOf = (world: World): readonly Trio[] => trios(world).list;

export const findTrio = (world: World, id: Int64): Trio | undefined =>
  triosOf(world).find(trio => trio.id === id);

export const findTrioOf = ({ world, id }: Player): Trio | undefined =>
  triosOf(world).find(({ members }) => members.includes(id));

export const trioOf = (player: Player): Trio => findTrioOf(player) ?? refuse('请先加入队伍');

export const isFull = ({ members }: Trio): boolean => members.length >= trioSize;

export const playersIn = (world: World, { members }: Trio): Player[] =>
  members.flatMap(id => world.findPlayer(id) ?? []);

export const powerOf = (world: World, trio: Trio): number =>
  playersIn(world, trio).reduce((sum, { role }) => sum + role.power, 0);

export function foundTrio({ world, id }: Player, terms: TrioTerms): Trio {
  const trio: Trio = {
    id: world.newId(),
    captain: id,
    members: [id],
    hidden: 0,
    applicants: [],
    isSignedUp: false,
    score: 0,
    attempts: 0,
    since: 0,
    rivals: [],
    ...terms,
  };
  trios(world).list.push(trio);
  forgetApplications(world, id);
  return trio;
}

export function admit(trio: Trio, { world, id }: Player): void {
  trio.members.push(id);
  forgetApplications(world, id);
}

function forgetApplications(world: World, id: Int64): void {
  for (const trio of triosOf(world)) trio.applicants = trio.applicants.filter(other => other !== id);
}

/** Without its last member it is gone. */
export function dismiss(trio: Trio, { world, id }: Player): void {
  trio.members = trio.members.filter(member => member !== id);
  if (trio.captain === id) [trio.captain] = trio.members;
  if (trio.hidden === id) trio.hidden = 0;
  if (!trio.members.length) disband(world, gone => gone === trio);
}

export function disband(world: World, isGone: (trio: Trio) => boolean): void {
  const state = trios(world);
  state.list = state.list.filter(trio => !isGone(trio));
}

// ---- Attempts, which come back one after the other

export function attemptsOf(trio: Trio, { seconds }: World): number {
  const [most, pause] = [trioSetting('initChallengeNum'), trioSetting('challengeRecoverTime')];
  const back = Math.floor((seconds - trio.since) / pause);
  trio.attempts = Math.min(trio.attempts + back, most);
  trio.since = trio.attempts < most ? trio.since + back * pause : seconds;
  return trio.attempts;
}

/** When the next one comes back, in seconds. */
export const nextAttempt = ({ since }: Trio): number => since + trioSetting('challengeRecoverTime');

export function signUp(trio: Trio, { seconds }: World): void {
  Object.assign(trio, { isSignedUp: true, attempts: trioSetting('initChallengeNum'), since: seconds });
}

// ---- Places

/** Who has fought this season, the best first. */
export function standings(world: World): Trio[] {
  return triosOf(world)
    .filter(({ isSignedUp, score }) => isSignedUp && score > 0)
    .sort((one, other) => other.score - one.score);
}

/** The first one; before anybody has fought the first one of the last season. */
export const leader = (world: World): Trio | undefined => standings(world)[0] ?? trios(world).champion;

export function crownChampion(world: World): void {
  trios(world).champion = structuredClone(standings(world)[0]);
}

/** From 1 on; −1 without a place. */
export const placeOf = (world: World, trio: Trio): number => standings(world).indexOf(trio) + 1 || -1;
