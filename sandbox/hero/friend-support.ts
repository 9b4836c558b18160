import { enumBattleType } from '#app/enum/battle-type';
import { Camp } from '#app/enum/camp';
import { FriendSupportType, teamOfSupport } from '#app/enum/friend-support';
import type { CmdGoodsList } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { day } from '#sandbox/core/durations';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, settingOf, settingsOf } from '#sandbox/core/tables';
import { friendData } from '#sandbox/people/friends';
import { isBot } from '#sandbox/people/presence';
import { guestsOf } from './guests';
import { bondOwnerOf, type Hero } from './heroes';

type HeroKey = Pick<Hero, 'monsterUniqueId' | 'playerId'>;

interface SupportRules {
  /** Maximum number of heroes that a player can hire from friends and lend to them. */
  maxHired: number;
  maxLent: number;
  /** Maximum number of hired heroes in a team. */
  maxInTeam: number;
  /** Maximum power of a hired hero, in thousandths of the player's strongest hero. */
  powerRatio: number;
  /** Reward for lending a hero. */
  reward: Goods[];
}

/** Settings with the same keys in both tables. */
function rulesIn(table: 'expeditionConfigRef' | 'endlessTrialConfigRef') {
  const setting = settingsOf(table);
  return {
    maxInTeam: setting('formationFriedSize'),
    powerRatio: setting('selecterRatio'),
    reward: setting('dispatchReward'),
  };
}

const soloRideRules = (): SupportRules => ({
  ...rulesIn('expeditionConfigRef'),
  maxHired: settingOf('expeditionConfigRef', 'expeditionMaxSupport'),
  maxLent: settingOf('expeditionConfigRef', 'expeditionMaxDispatch'),
});

const trialRules = (): SupportRules => ({
  ...rulesIn('endlessTrialConfigRef'),
  maxHired: settingOf('endlessTrialConfigRef', 'endlessMaxSupport'),
  maxLent: settingOf('endlessTrialConfigRef', 'endlessMaxDispatch'),
});

/** The mine has most of these settings in `fightRef`. */
function mineRules(): SupportRules {
  const {
    selectMonsterNumber: max = 0,
    dispatchMonsterNumber: maxLent = 0,
    maxPowerRatio: powerRatio = 0,
  } = getRow('fightRef', enumBattleType.mine_Def, 'type');
  const reward = settingOf('mineConfigRef', 'dispatchReward');
  return { maxHired: max, maxLent, maxInTeam: max, powerRatio, reward };
}

/** Rules of the modes in which friends lend each other heroes. */
const supportRules: { readonly [type in FriendSupportType]?: () => SupportRules } = {
  [FriendSupportType.EXPEDITION]: soloRideRules,
  [FriendSupportType.ENDLESS_TRIL]: trialRules,
  [FriendSupportType.EPIC]: () => ({
    ...soloRideRules(),
    maxInTeam: settingOf('epicConfigRef', 'friendNumber'),
    powerRatio: settingOf('epicConfigRef', 'friendTopRatio'),
  }),
  [FriendSupportType.MINE]: mineRules,
};

/** Heroes who join the player in one mode only. There, they count as the player's own. */
const guests: { readonly [type in FriendSupportType]?: (player: Player) => Hero[] } = {
  [FriendSupportType.EPIC]: guestsOf,
};

/** Heroes hired and lent today, by mode. */
const supportToday = dailyState('friend aid', () => ({
  hired: {} as Record<number, HeroKey[] | undefined>,
  lent: {} as Record<number, Int64[] | undefined>,
}));

const hiredBy = (player: Player, type: FriendSupportType) => supportToday(player).hired[type] ?? [];
const lentBy = (player: Player, type: FriendSupportType) => supportToday(player).lent[type] ?? [];

/**
 * Handlers of a mode's requests for hiring and lending heroes.
 *
 * ```ts
 * const support = friendSupport(FriendSupportType.MINE);
 * export default handlers({ CmdMineSupportListReqMsg: support.list, … });
 * ```
 */
export const friendSupport = (type: FriendSupportType) => ({
  list: (player: Player) => ({
    friendSupport: offeredHeroes(player, type),
    supportFriend: lendableHeroes(player, type),
  }),

  hire(player: Player, { playerId, monsterUniqueId }: HeroKey) {
    hireHero(player, type, { playerId, monsterUniqueId });
    return { playerId, monsterUniqueId, friendSupport: offeredHeroes(player, type) };
  },

  lend: (player: Player, { monsterUniqueId }: Pick<HeroKey, 'monsterUniqueId'>) => ({
    monsterUniqueId,
    reward: lendHero(player, type, monsterUniqueId),
  }),
});

// ---- Heroes of friends

/** Heroes that friends offer today. Those that the player has hired are `selected`. */
export function offeredHeroes(player: Player, type: FriendSupportType): Hero[] {
  const hired = hiredHeroes(player, type);
  const isHired = (hero: Hero) => hired.some(other => other.monsterUniqueId === hero.monsterUniqueId);
  const offered = friendData(player).friends.flatMap(id => {
    const friend = player.world.findPlayer(id);
    return friend ? heroesLentBy(friend, type) : [];
  });
  return [...hired, ...offered.filter(hero => !isHired(hero))];
}

/** Heroes that the player has hired today. */
export function hiredHeroes(player: Player, type: FriendSupportType): Hero[] {
  return hiredBy(player, type).flatMap(({ playerId, monsterUniqueId }) => {
    const friend = player.world.findPlayer(playerId);
    const hero = friend?.records.CmdMonsterVO.find(monsterUniqueId);
    return friend && hero ? { ...named(hero, friend), selected: true } : [];
  });
}

function heroesLentBy(friend: Player, type: FriendSupportType): Hero[] {
  const heroes = friend.records.CmdMonsterVO.all();
  const lent = lentBy(friend, type);
  const offered = isBot(friend)
    ? heroes.slice(heroIndexToday(friend, heroes.length)).slice(0, 1)
    : heroes.filter(({ monsterUniqueId }) => lent.includes(monsterUniqueId));
  return offered.map(hero => named(hero, friend));
}

/** Index of the hero that a bot lends today: a different one each day. */
function heroIndexToday({ accountId, world }: Player, heroes: number): number {
  return heroes && (Math.floor(world.today / day) - accountId) % heroes;
}

const named = (hero: Hero, { id, role }: Player): Hero => ({
  ...hero,
  playerId: id,
  playerName: role.nickname,
  selected: false,
});

/** Hires a friend's hero for today. */
export function hireHero(player: Player, type: FriendSupportType, wanted: HeroKey): void {
  const { maxHired, powerRatio } = rulesOf(type);
  const offered = offeredHeroes(player, type);
  const isWanted = (hero: Hero) =>
    hero.monsterUniqueId === wanted.monsterUniqueId && hero.playerId === wanted.playerId;
  const hero = offered.find(isWanted) ?? refuse('该武将已被好友召回');
  if (hero.selected) refuse('该武将已雇佣');
  const hired = hiredBy(player, type);
  if (hired.length >= maxHired) refuse('雇佣武将已达上限');
  const strongest = Math.max(...player.records.CmdMonsterVO.all().map(powerOf));
  if (powerOf(hero) > (strongest * powerRatio) / 1000) refuse('该武将战力过高，暂不可雇佣');
  const { playerId, monsterUniqueId } = hero;
  supportToday(player).hired[type] = [...hired, { playerId, monsterUniqueId }];
}

const powerOf = ({ configInfo }: Hero): number => configInfo?.monsterPower ?? 0;

// ---- The player's own heroes

/** Heroes that the player can lend to friends. Those lent today are `selected`. */
function lendableHeroes(player: Player, type: FriendSupportType): Hero[] {
  const lent = lentBy(player, type);
  return player.records.CmdMonsterVO.all()
    .filter(({ monsterUniqueId, camp }) => camp !== Camp.hun && !bondOwnerOf(player, monsterUniqueId))
    .map(hero => ({ ...hero, selected: lent.includes(hero.monsterUniqueId) }));
}

/** Lends a hero, who remains available to the player. */
function lendHero(player: Player, type: FriendSupportType, monsterUniqueId: Int64): Body<CmdGoodsList> {
  const hero = lendableHeroes(player, type).find(own => own.monsterUniqueId === monsterUniqueId);
  if (!hero) refuse('该武将不可派遣');
  if (hero.selected) refuse('该武将已派遣');
  if (!lendsLeft(player, type)) refuse('派遣武将已达上限');
  supportToday(player).lent[type] = [...lentBy(player, type), monsterUniqueId];
  return player.gain(rulesOf(type).reward);
}

/** Number of heroes that the player can still lend today. */
export function lendsLeft(player: Player, type: FriendSupportType): number {
  return Math.max(rulesOf(type).maxLent - lentBy(player, type).length, 0);
}

// ---- Teams

/** The hero at a position of a team: the player's own or a hired one. `undefined` if the hero is gone. */
export function heroInSlot(player: Player, teamRefId: number, place: HeroKey): Hero | undefined {
  const type = typeOfTeam(teamRefId);
  const isPlaced = ({ monsterUniqueId }: Hero) => monsterUniqueId === place.monsterUniqueId;
  if (!place.playerId || place.playerId === player.id) {
    const own = player.records.CmdMonsterVO.find(place.monsterUniqueId);
    return own ?? (type === undefined ? undefined : guests[type]?.(player).find(isPlaced));
  }
  return type === undefined ? undefined : hiredHeroes(player, type).find(isPlaced);
}

/**
 * Removes heroes from the player's teams who are no longer available: hired ones after a day, guests after an
 * expedition. Otherwise no change of such a team could be saved.
 */
export function removeUnavailableHeroes(player: Player): void {
  for (const teamRefId of Object.values(teamOfSupport)) {
    const team = player.records.CmdFormationVO.find(teamRefId);
    if (!team) continue;
    const isThere = (place: HeroKey) => !!heroInSlot(player, teamRefId, place);
    if (!team.monsters.every(isThere)) team.monsters = team.monsters.filter(isThere);
    if (team.relief?.monster && !isThere(team.relief.monster)) team.relief = null;
  }
}

/** Maximum number of hired heroes in a team. */
export function maxFriendHeroes(teamRefId: number): number {
  const type = typeOfTeam(teamRefId);
  return type === undefined ? 0 : rulesOf(type).maxInTeam;
}

function typeOfTeam(teamRefId: number): FriendSupportType | undefined {
  const types = Object.keys(supportRules).map(Number) as FriendSupportType[];
  return types.find(type => teamOfSupport[type] === teamRefId);
}

function rulesOf(type: FriendSupportType): SupportRules {
  return supportRules[type]?.() ?? refuse('暂未开放');
}
