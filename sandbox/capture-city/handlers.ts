/*
 * Handles the war's requests and keeps clients up to date. Handlers get the war from `enterWar`,
 * or from `fightWar` where it must be running, then look up armies and cities with `armyOf` and
 * `cityOf`, which refuse unknown ones. They check everything before they pay or change the season.
 * `afterRequest` then updates the armies' heroes, sends changes and sets the badge, while
 * `everySecond` keeps pushing changes to players with a recent war request.
 */
import { CmdRedPointType } from '#app/generated/enums';
import type { RequestName } from '#framework/proto/messages';
import type { Contests } from '#sandbox/contests/contest';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { updateChangedDisplay } from '#sandbox/events/displays';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsSince, countRequest } from '#sandbox/task/actions';
import type { TaskProgress } from '#sandbox/task/progress';
import { armiesOf, heal, isLinedUp, sendToBase, updateTeamHeroes, warTeams } from './armies';
import { enterWar } from './entrance';
import { baseOf, isBase, isRoute } from './land';
import {
  armiesMessage,
  armyMessage,
  campMessage,
  campMessages,
  campOf,
  cityMessage,
  cityMessages,
  teamMessage,
} from './messages';
import { notifyChanges } from './notify-changes';
import { isWarOpen, logCityEvent, logPlayerEvent, type Team, type War, warSetting } from './season';
import { armiesIn, arrive } from './sieges';
import { build } from './walls';
import { cityWar, warAt } from './war';

/** The contest is always open for clients, which see from the end time whether a war is running. */
export const contests: Contests = {
  city: {
    at(world) {
      const moment = cityWar.at(world);
      const { stage } = moment;
      // During preparation the end equals the beginning, so the stage has no duration and doesn't
      // look like a running war.
      return { ...moment, stage: { ...stage, ends: stage.isPreparing ? stage.begins : stage.ends } };
    },
  },
};

export const taskProgress: TaskProgress = {
  cityVictories: (player, _condition, since) => actionsSince(player, 'city victories', since),
  citiesTaken: (player, _condition, since) => actionsSince(player, 'cities taken', since),
};

export const displays: Displays = {
  gongchengluedi(player) {
    const { isPreparing, ends } = cityWar.at(player.world).stage;
    return isWarOpen(player) && !isPreparing ? { endTime: ends / 1000 } : undefined;
  },
};

/**
 * Starts afresh each day, so the badge set in `afterRequest` can return on every day of a war.
 */
const visits = dailyState('city visits', () => ({ hasSeen: false }));

/** Times of the players' last war requests, in seconds. */
const lastRequests = new WeakMap<Player, number>();
/**
 * Seconds after the last war request for which changes are pushed every second. Later, they are sent with the next
 * request.
 */
const viewerTimeout = 600;

export function everySecond(player: Player): void {
  const { world } = player;
  // After a request at second 1000, changes are pushed up to second 1599. Players without a war
  // request count as if their last one was at second 0.
  if (world.seconds - (lastRequests.get(player) ?? 0) < viewerTimeout) notifyChanges(warAt(world));
}

export function afterRequest(player: Player, request: RequestName): void {
  if (!isWarOpen(player)) return;
  // Only war requests prolong the pushing, but the steps below run after requests of other
  // features too, as those can change teams.
  if (request.startsWith('CmdCity')) lastRequests.set(player, player.world.seconds);
  const war = warAt(player.world);
  // Only a formation request can be refused here. After others, the lists of heroes are just
  // brought in line with the player's formations.
  updateTeamHeroes(war, player, request === 'CmdMonsterFormationReqMsg');
  notifyChanges(war);
  setBadge(player, CmdRedPointType.city_open, Number(!war.isPreparing && !visits(player).hasSeen));
  updateChangedDisplay(player, 'gongchengluedi');
}

export default handlers({
  CmdCityInfoCSReqMsg(player) {
    const war = enterWar(player);
    visits(player).hasSeen = true;
    return {
      cmdCityActivity: { endTime: war.isPreparing ? preparing : war.ends, camp: campMessages(war) },
      cmdCityCSPlayer: { ...armiesMessage(war, player), camp: campMessage(war, campOf(player)) },
      tlCmdCity: cityMessages(war),
    };
  },

  CmdCityFormationCSReqMsg: player => armiesMessage(enterWar(player), player),

  CmdCityMarchToCSReqMsg(player, { cityRefId, formationType, route }) {
    const war = fightWar(player);
    const team = armyOf(war, player, formationType);
    if (!isLinedUp(player.world, team)) refuse('请先前往布阵');
    // Looks at all three armies, not just the marching one, since a shared hero would otherwise
    // fight in two places.
    checkHeroes(player);
    if (team.rests) refuse('该阵容重伤休养中');
    if (war.season.cities[team.city].siege) refuse('该阵容正在交战');
    // A march to the army's present city changes nothing and just returns the army.
    if (team.city !== cityRefId) {
      const target = cityOf(war, cityRefId);
      const isHostile = target.camp !== team.camp;
      if (isHostile && isBase(cityRefId)) refuse('无法进攻大本营');
      // Only the besieging camp may join a running siege from outside. If camp 2 besieges a city
      // of camp 1, an army of camp 3 is refused, while camp 1 may still reinforce its own city.
      if (isHostile && target.siege && target.siege.camp !== team.camp) refuse('非参战双方无法支援战场');
      // The route has to end at the requested city. An empty route fails here, because its last
      // element is undefined.
      if (route.at(-1) !== cityRefId || !isRoute(war.season, team, route)) refuse('当前城池无法达到');
      arrive(war, team, cityRefId);
      const { name } = getRow('cityRef', cityRefId);
      logPlayerEvent(war, player.id, cityRefId, isHostile ? `我军攻打${name}` : `我军进驻${name}`);
    }
    return { cmdCityCSFormation: teamMessage(team) };
  },

  /** Armies that leave a siege have to rest. */
  CmdCityFormationRetreatCSReqMsg(player, { formationId }) {
    const war = fightWar(player);
    // Looks up every army before any is moved, so that an unknown type refuses the request as a
    // whole.
    const armies = formationId.map(type => armyOf(war, player, type));
    for (const team of armies) {
      if (war.season.cities[team.city].siege) sendToBase(war, team);
      else team.city = baseOf(team.camp);
    }
    return { formation: armies.map(teamMessage) };
  },

  CmdCityFormationCleanPrideCSReqMsg(player, { formationId }) {
    const war = enterWar(player);
    const armies = formationId.map(type => armyOf(war, player, type));
    // One army without pride refuses the whole request, since the price is charged per army and
    // nothing would be gained for that one.
    if (armies.some(({ pride }) => !pride)) refuse('该阵容没有傲气');
    player.pay(warSetting('cleanPride'), armies.length);
    for (const team of armies) team.pride = 0;
    return { formation: armies.map(teamMessage) };
  },

  CmdCityFormationRebirthCSReqMsg(player, { formationId }) {
    const war = enterWar(player);
    const armies = formationId.map(type => armyOf(war, player, type));
    // An army counts as wounded if it is resting or has an entry in `lives`. These are the two
    // fields that `heal` resets.
    if (armies.some(({ rests, lives }) => !rests && !Object.keys(lives).length)) refuse('该阵容没有伤势');
    if (armies.some(({ city }) => war.season.cities[city].siege)) refuse('该阵容正在交战');
    player.pay(warSetting('rebirth'), armies.length);
    armies.forEach(heal);
    return { formation: armies.map(teamMessage) };
  },

  CmdCityPlayerListCSReqMsg(player, request) {
    const war = enterWar(player);
    const { cityRefId } = request;
    const { camp, siege, fights } = cityOf(war, cityRefId);
    // Attackers stand in the besieged city just like its defenders and are told apart only by
    // their camp. Without a siege there are none.
    const attackers = siege ? armiesIn(war, cityRefId, siege.camp) : [];
    const defenders = armiesIn(war, cityRefId, camp);
    const records = fights.map(({ attacker, defender, isWon, ...fight }) => {
      return { ...fight, atkPlayerName: attacker, defPlayerName: defender, atkWin: isWon };
    });
    const pageMessage = (page: readonly Team[]) => page.map(team => armyMessage(war, team));
    return {
      atkCmdCityCamp: siege && campMessage(war, siege.camp),
      defCmdCityCamp: campMessage(war, camp),
      atkTotalPageNum: pagesOf(attackers, request.atkPageSize),
      defTotalPageNum: pagesOf(defenders, request.defPageSize),
      recordTotalPageNum: pagesOf(records, request.recordSize),
      atkCmdCityCSPlayerItem: pageMessage(pageOf(attackers, request.atkPageNum, request.atkPageSize)),
      defCmdCityCSPlayerItem: pageMessage(pageOf(defenders, request.defPageNum, request.defPageSize)),
      cmdCityBattleRecord: pageOf(records, request.recordPageNum, request.recordSize),
    };
  },

  CmdCityMapMiniCSReqMsg: player => ({ tlCmdCityCamp: campMessages(enterWar(player)) }),

  CmdCityRecordInfoCSReqMsg(player, { type }) {
    const { season } = enterWar(player);
    // Type 2 selects the player's own log, which may not exist yet. Other types get the log of the
    // whole war.
    const lines = type === ownLogType ? (season.own[player.id] ?? []) : season.log;
    return { record: lines.map(({ city, text, time }) => ({ refId: city, type, msg: text, time })) };
  },

  CmdCityItemInfoCSReqMsg(player, { cityRefId }) {
    const war = enterWar(player);
    // Called only to refuse an unknown city before its message is built.
    cityOf(war, cityRefId);
    return { cmdCity: cityMessage(war, cityRefId) };
  },

  /** If the player has too few stones, all of them are used. */
  CmdCityWallCSReqMsg(player, { cityRefId, times }) {
    const war = fightWar(player);
    const city = cityOf(war, cityRefId);
    if (city.camp !== campOf(player)) refuse('只能修建己方城墙');
    if (city.siege) refuse('该城池正在交战');
    const [{ refId, number }] = warSetting('wallConsume');
    // With a price of 10 items and 34 in stock, a request for 5 stones is reduced to 3. A result
    // of 0 is refused.
    const stones = Math.min(times, Math.floor(player.count(refId) / number));
    if (stones < 1) refuse('消耗道具不足');
    player.pay({ refId, number }, stones);
    countRequest(player, 'CmdCityWallCSReqMsg', stones);
    // `build` changes the city in place, so the old level has to be kept to notice a rise. Stones
    // that don't raise the level aren't logged.
    const before = city.wall;
    build(city, stones);
    if (city.wall > before) {
      logCityEvent(war, cityRefId, `${getRow('cityRef', cityRefId).name}城墙升至${city.wall}级`);
    }
    return { cmdCity: cityMessage(war, cityRefId) };
  },
});

/** Sent as end time while no war is running. */
const preparing = -1;
const ownLogType = 2;

/**
 * For actions that need a running war. Cleaning pride and healing use `enterWar` instead, so they
 * also work during preparation.
 */
function fightWar(player: Player): War {
  const war = enterWar(player);
  return war.isPreparing ? refuse('攻城战准备中') : war;
}

/**
 * The first lookup in a season creates the player's armies through `armiesOf`, so only a type
 * outside `warTeams` is refused.
 */
const armyOf = ({ season }: War, player: Player, type: number): Team =>
  armiesOf(season, player).find(team => team.type === type) ?? refuse('阵容不存在');

const cityOf = ({ season }: War, city: number) => season.cities[city] ?? refuse('城池不存在');

/** Refuses the request if a hero belongs to several armies. */
function checkHeroes({ records }: Player): void {
  // A formation that was never set counts as empty.
  const heroes = warTeams.flatMap(type => records.CmdFormationVO.find(type)?.monsters ?? []);
  const ids = heroes.map(({ monsterUniqueId }) => monsterUniqueId);
  if (new Set(ids).size < ids.length) refuse('一名武将只能效力于一支部队');
}

/**
 * An empty list still has one page, and 11 entries at 5 per page make 3. A size of 0 gives 0 pages
 * instead of a division by zero.
 */
const pagesOf = (list: readonly unknown[], size: number): number =>
  size > 0 ? Math.max(Math.ceil(list.length / size), 1) : 0;

/**
 * Pages count from 1: page 2 with size 5 holds the entries at indices 5 to 9. A page past the end
 * is empty.
 */
const pageOf = <Item>(list: readonly Item[], page: number, size: number): Item[] =>
  list.slice((page - 1) * size, page * size);
