import { FormationType } from '#app/enum/formation';
import { CmdMaidTeamType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { StageRow } from '#app/ref/rows/battle';
import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { servers } from '#sandbox/core/servers';
import { findRow } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import { heroInSlot } from '#sandbox/hero/friend-support';
import { updateHero } from '#sandbox/hero/heroes';
import type { Army, ArmyHero } from './army';

/** The round in which a relief hero joins the battle. */
const reliefRound = 2;
const places = [1, 2, 3, 4, 5];

/**
 * Returns a player's team as an army.
 *
 * @param fighters ids of the heroes that take part. Default: all.
 */
export function playerArmy(player: Player, teamRefId: number, fighters?: readonly Int64[]): Army {
  const { id, role, records, serverId } = player;
  const { monsters, relief, magicCubeRefId, maid, tacticalRefId } = records.CmdFormationVO.get(teamRefId);
  const fighting = monsters.filter(place => fighters?.includes(place.monsterUniqueId) ?? true);
  const heroes = fighting.flatMap(place => {
    const hero = heroInSlot(player, teamRefId, place);
    return hero ? { hero, location: place.location } : [];
  });
  if (!heroes.length) refuse('阵容不能为空');

  const reliefHero = relief?.monster && heroInSlot(player, teamRefId, relief.monster);
  return {
    playerId: id,
    name: role.nickname,
    server: servers.find(server => server.id === serverId),
    teamRefId,
    power: heroes.reduce((sum, { hero }) => sum + (hero.configInfo?.monsterPower ?? 0), 0),
    heroes: reliefHero ? [...heroes, reliefOf(reliefHero, relief.battle, heroes)] : heroes,
    reliefCamp: reliefHero ? relief.camp || campOf(reliefHero) : undefined,
    beast: magicCubeRefId
      ? {
          refId: magicCubeRefId,
          skillLevel: records.CmdMagicCubePlayerInfoVO.find()?.skillLevel || 1,
          illusionRefId: records.CmdMagicCubeInfoVO.find(magicCubeRefId)?.magicCubeIllusionRefId,
        }
      : undefined,
    beauties: maid ? beautiesWith(records, maid.maidRefId) : [],
    ploys: records.CmdSkyBookVO.find(id)?.ployInfo.map(({ ployUniqueId }) =>
      records.CmdSkyBookPloyVO.get(ployUniqueId),
    ),
    array: records.CmdTacticalVO.find(tacticalRefId),
  };
}

/** Returns the selected beauty. If she leads a team, its other members follow. */
function beautiesWith({ CmdMaidVO, CmdMaidTeamVO }: Player['records'], refId: number): Army['beauties'] {
  const { main } = CmdMaidTeamType;
  const team = CmdMaidTeamVO.all().find(({ items }) =>
    items.some(item => item.refId === refId && item.cmdMaidTeamType === main),
  );
  const members = team?.items.toSorted((left, right) => left.site - right.site) ?? [{ refId }];
  return members.flatMap(member => {
    const beauty = CmdMaidVO.find(member.refId);
    return beauty ? [{ refId: beauty.refId, skillLevel: beauty.skillLevel || 1 }] : [];
  });
}

/** Returns the player's army for defense, which fights while the player is offline. */
export function defendingArmy(player: Player, teamRefId: number): Army {
  return playerArmy(player, teamOrMain(player, teamRefId));
}

/** Returns `teamRefId` or, if that team is empty, the main team. */
export function teamOrMain(player: Player, teamRefId: number): number {
  const places = player.records.CmdFormationVO.find(teamRefId)?.monsters ?? [];
  const isSet = places.some(place => heroInSlot(player, teamRefId, place));
  return isSet ? teamRefId : FormationType.main;
}

function campOf({ camp, monsterRefId }: CmdMonsterVO): number | undefined {
  return camp || findRow('monsterRef', monsterRefId)?.camp;
}

/** Returns the relief hero's place. The hero can only fight on a location that no other hero has. */
export function reliefOf(hero: CmdMonsterVO, fights: boolean, others: readonly ArmyHero[]): ArmyHero {
  const free = places.find(place => !others.some(({ location }) => location === place));
  const place = fights && free ? { location: free, round: reliefRound } : { location: 0 };
  return { hero, ...place, isRelief: true };
}

/** Returns the enemies of a stage. */
export function stageArmy({
  stageName,
  pow,
  enemy = [],
  enemyHelp = {},
}: Pick<StageRow, 'stageName' | 'pow' | 'enemy' | 'enemyHelp'>): Army {
  const { magicCubeRefId, maidRefIds = [], ployRefIds = [] } = enemyHelp;
  return {
    playerId: 0,
    name: stageName,
    power: pow,
    heroes: enemy.map(({ location, round, ...hero }) => ({ hero: recruit(hero), location, round })),
    beast: magicCubeRefId ? { refId: magicCubeRefId, skillLevel: 1 } : undefined,
    beauties: maidRefIds.map(refId => ({ refId, skillLevel: 1 })),
    ploys: ployRefIds.map(refId => ({ refId, star: 0 })),
  };
}

/**
 * Creates an army from any heroes, for tests and previews:
 *
 * ```ts
 * const left = armyOf([HeroId.zhaoYun, HeroId.zhugeLiang], { playerId: 1, level: 30 });
 * const report = fight({ left, right: armyOf([HeroId.luBu]), seed: 7, fightType: enumBattleType.stage });
 * ```
 */
export function armyOf(
  heroes: readonly number[],
  {
    level = 1,
    star = 5,
    caste = 0,
    ...army
  }: Partial<Army> & { level?: number; star?: number; caste?: number } = {},
): Army {
  const recruits = heroes.map(monsterRefId => recruit({ monsterRefId, level, star, caste }));
  return {
    playerId: 0,
    name: '',
    heroes: recruits.map((hero, place) => ({ hero, location: place + 1 })),
    ...army,
  };
}

/** Creates a hero without an owner. */
function recruit(
  hero: Pick<CmdMonsterVO, 'monsterRefId' | 'level' | 'star'> & { caste?: number },
): CmdMonsterVO {
  const record = withDefaults('CmdMonsterVO', hero);
  updateHero(record);
  return record;
}
