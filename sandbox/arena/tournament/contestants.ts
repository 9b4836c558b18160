import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';
import { armyOf, defendingArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import type { Player } from '#sandbox/core/player';
import { Refusal } from '#sandbox/core/refusal';
import { findRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { allServers, type ServerScope } from './calendar';

/** Teams for the tournaments of a server and of all servers. Default: the main team. */
const [ownTeam, crossTeam] = [12, 13];

/** A participant: a player, a bot of a server, or one from the table `jiuZhouAiRef`. */
export interface Contestant {
  id: Int64;
  nickname: string;
  level: number;
  power: number;
  avatarId: string;
  avatarFrameId: number;
  bodyRefId: number;
  /** `undefined` for participants from the table. */
  player?: Player;
  /** Returns `undefined` if the player's team is empty. */
  army(): Army | undefined;
}

export function findContestant(world: World, id: Int64, scope: ServerScope): Contestant {
  const computer = findRow('jiuZhouAiRef', id, 'index');
  if (computer) return computerContestant(computer);
  const player = world.getPlayer(id);
  return playerContestant(player, scope);
}

function playerContestant(player: Player, scope: ServerScope): Contestant {
  const { nickname, level, power, avatarId, avatarFrameId, bodyRefId } = player.role;
  const army = () => teamOf(player, scope === allServers ? crossTeam : ownTeam);
  return { id: player.id, nickname, level, power, avatarId, avatarFrameId, bodyRefId, player, army };
}

function teamOf(player: Player, team: number): Army | undefined {
  try {
    return defendingArmy(player, team);
  } catch (error) {
    if (error instanceof Refusal) return undefined;
    throw error;
  }
}

function computerContestant(row: RefRow<'jiuZhouAiRef'>): Contestant {
  const { index, name, level, head, avatarFrameRefId } = row;
  const army = computerArmy(row);
  return {
    id: index,
    nickname: name,
    level,
    power: army.power!,
    avatarId: String(head),
    avatarFrameId: avatarFrameRefId,
    bodyRefId: 0,
    army: () => army,
  };
}

const armies = new Map<number, Army>();

/** Returns the hero levels and stars that players of a level usually have. */
export const strengthAt = (level: number) => ({
  level: 2 * level,
  star: 5 + Math.floor(level / 20),
  caste: Math.floor(level / 12),
});

export function computerArmy({ index, name, level, heroes }: RefRow<'jiuZhouAiRef'>): Army {
  const known = armies.get(index);
  if (known) return known;
  const army = armyOf(heroes, { playerId: index, name, ...strengthAt(level) });
  army.power = army.heroes.reduce((sum, { hero }) => sum + hero.configInfo!.monsterPower, 0);
  armies.set(index, army);
  return army;
}
