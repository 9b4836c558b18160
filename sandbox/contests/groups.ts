import type { ServerGroupType } from '#app/enum/server-group';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import { getRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';

/** Hosts of groups by id. Default: the player's own server. */
const hosts = sharedState('hosts of server groups', () => ({}) as Record<number, number | undefined>);

const idOf = (group: ServerGroupType): number => getRow('serverGroupFunctionRef', group, 'key').refId;

/**
 * Makes another server the host of a group, so that players of other servers need a second connection. That server is
 * also part of this process. Used to test guest connections.
 */
export function hostAt(world: World, group: ServerGroupType, serverId: number): void {
  hosts(world)[idOf(group)] = serverId;
  for (const player of world.allPlayers())
    if (player.records.CmdServerGroupVO.size) updateServerGroups(player);
}

/** Updates the client's list of server groups and their hosts. */
export function updateServerGroups({ world, records, serverId }: Player): void {
  const serverList = servers.map(({ id }) => id);
  for (const { refId } of rows('serverGroupFunctionRef').rows) {
    const mainServer = hosts(world)[refId] ?? serverId;
    const group =
      records.CmdServerGroupVO.find(refId) ?? records.CmdServerGroupVO.put({ type: refId, mainServer });
    Object.assign(group, { mainServer, serverList });
  }
}
