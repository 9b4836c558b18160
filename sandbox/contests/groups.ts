import type { ServerGroupType } from '#app/enum/server-group';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import { getRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';

/** Groups that a certain server hosts. All others are hosted by each player's own. */
const hosts = sharedState('hosts of server groups', () => ({}) as Record<number, number | undefined>);

const idOf = (group: ServerGroupType): number => getRow('serverGroupFunctionRef', group, 'key').refId;

/**
 * Lets another server host a group, so that whoever plays elsewhere needs a second connection for it. That server is this
 * one, too: it knows him by what he shows at its door.
 */
export function hostAt(world: World, group: ServerGroupType, serverId: number): void {
  hosts(world)[idOf(group)] = serverId;
  for (const player of world.allPlayers())
    if (player.records.CmdServerGroupVO.size) updateServerGroups(player);
}

/** Tells a player which servers play together. */
export function updateServerGroups({ world, records, serverId }: Player): void {
  const serverList = servers.map(({ id }) => id);
  for (const { refId } of rows('serverGroupFunctionRef').rows) {
    const mainServer = hosts(world)[refId] ?? serverId;
    const group =
      records.CmdServerGroupVO.find(refId) ?? records.CmdServerGroupVO.put({ type: refId, mainServer });
    Object.assign(group, { mainServer, serverList });
  }
}
