import type { Connection } from '#sandbox/core/connection';
import { cityMessages, teamMessage } from './messages';
import { isWarOpen, type War } from './season';

/** JSON of the last messages that each client has received, by city and army. */
const lastSent = new WeakMap<Connection, Map<string, string>>();

/** Sends changed cities and armies to all players that are online. */
export function notifyChanges(war: War): void {
  const cities = cityMessages(war);
  for (const player of war.world.allPlayers()) {
    const { connection } = player;
    if (!connection || !isWarOpen(player)) continue;
    const memory = lastSent.get(connection) ?? new Map<string, string>();
    lastSent.set(connection, memory);
    const isNews = (key: string, value: object): boolean => {
      const text = JSON.stringify(value);
      if (memory.get(key) === text) return false;
      memory.set(key, text);
      return true;
    };
    const tlCmdCity = cities.filter(city => isNews(`city ${city.refId}`, city));
    const armies = war.season.teams.filter(team => team.player === player.id).map(teamMessage);
    const formation = armies.filter(army => isNews(`army ${army.type}`, army));
    if (tlCmdCity.length) player.push('CmdCityBC', { tlCmdCity });
    if (formation.length) player.push('CmdCityCSFormationBC', { formation });
  }
}
