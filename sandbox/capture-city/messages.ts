/*
 * Builds message bodies for cities, camps and armies from the state of the war, without changing
 * that state. The messages for cities and single armies are also the basis of `notifyChanges`,
 * which compares their JSON with what a client last received, so a value that differs on each call
 * would be sent again each time.
 */
import { AttributeType } from '#app/enum/fight';
import { CmdCityStatus } from '#app/generated/enums';
import type {
  CmdCity,
  CmdCityCamp,
  CmdCityCSFormation,
  CmdCityCSFormationMonster,
  CmdCityCSPlayerItem,
} from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { teamOrMain } from '#sandbox/battle/armies';
import type { Player } from '#sandbox/core/player';
import { playerCard } from '#sandbox/people/player-card';
import { isBot } from '#sandbox/people/presence';
import { armiesOf } from './armies';
import { campOfServer, camps, type Team, type War } from './season';
import { armiesIn } from './sieges';

/**
 * `playerNumber` counts the owner's armies that `armiesIn` finds able to fight, so besiegers and
 * resting armies are left out. Without a siege, `statusEndTime` is undefined.
 */
export function cityMessage(war: War, refId: number): Body<CmdCity> {
  const { camp, siege, wall, wallValue } = war.season.cities[refId];
  return {
    refId,
    camp,
    status: siege ? CmdCityStatus.Battle : CmdCityStatus.Normal,
    statusEndTime: siege?.ends,
    wall,
    wallValue,
    playerNumber: armiesIn(war, refId, camp).length,
  };
}

export const cityMessages = (war: War) =>
  Object.keys(war.season.cities).map(city => cityMessage(war, Number(city)));

export function campMessages({ season: { points, kills } }: War): Body<CmdCityCamp>[] {
  return camps.map(camp => ({ ...camp, point: points[camp.camp], killNumber: kills[camp.camp] }));
}

/**
 * Camps are numbered from 1 in the order of `camps`, so camp 2 is at index 1.
 */
export const campMessage = (war: War, camp: number) => campMessages(war)[camp - 1];
export const campOf = ({ serverId }: Player): number => campOfServer(serverId);

export function teamMessage({ type, city, pride, rests }: Team): Body<CmdCityCSFormation> {
  return { type, cityRefId: city, pride, die: rests > 0, dieEndTime: rests };
}

/** Returns the player's armies and all heroes in them. */
export function armiesMessage({ world, season }: War, player: Player) {
  const armies = armiesOf(season, player);
  return { formation: armies.map(teamMessage), monster: armies.flatMap(team => heroesIn(world, team)) };
}

/** Returns an army's heroes. Clients show 0 HP as full HP, so defeated heroes get 1 HP and `die`. */
function heroesIn(world: War['world'], { player, type, lives }: Team): Body<CmdCityCSFormationMonster>[] {
  const owner = world.findPlayer(player)!;
  const { records } = owner;
  const { monsters } = records.CmdFormationVO.get(isBot(owner) ? teamOrMain(owner, type) : type);
  return monsters.flatMap(place => {
    // A place whose hero isn't found adds nothing to the list.
    const hero = records.CmdMonsterVO.find(place.monsterUniqueId);
    if (!hero) return [];
    const { monsterUniqueId: id, monsterRefId, level, star, caste, configInfo } = hero;
    const whole = configInfo?.configInfos.find(({ refId }) => refId === AttributeType.maxHp)?.value ?? 1;
    // `lives` holds HP as a ratio, and a hero without an entry has full HP.
    const life = lives[id] ?? 1;
    // With 2000 max HP, a ratio of 0.25 gives `curHp` 500, a ratio of 0 gives 1 with `die`, and
    // full HP is sent as 0.
    return {
      id,
      curHp: life < 1 ? Math.max(Math.round(life * whole), 1) : 0,
      initHp: Math.round(whole),
      die: !life,
      power: configInfo?.monsterPower,
      info: { ...place, monsterRefId, level, star, caste },
    };
  });
}

export function armyMessage({ world }: War, team: Team): Body<CmdCityCSPlayerItem> {
  return {
    formation: teamMessage(team),
    monster: heroesIn(world, team),
    player: playerCard(world.findPlayer(team.player)!).info,
  };
}
