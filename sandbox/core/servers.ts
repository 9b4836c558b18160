import { day } from './durations';
import { sharedState } from './feature-state';
import type { World } from './world';

/** States as the client defines them. */
const quiet = 0;
const busy = 1;
const inMaintenance = 3;

/** The game servers in the client's server list. This process runs all of them. */
export const servers = [
  { id: 1, name: '桃园结义', openDays: 30, state: quiet },
  { id: 2, name: '赤壁鏖兵', openDays: 28, state: quiet },
  { id: 3, name: '官渡风云', openDays: 0, state: busy },
  { id: 4, name: '夷陵烽火', openDays: 24, state: inMaintenance },
];

const calendar = sharedState('servers', () => ({ firstDay: 0 }));

/** Returns when a server opened, in milliseconds. The newest one opened on the first day of this world. */
export function openingTime(world: World, serverId: number): number {
  const state = calendar(world);
  state.firstDay ||= world.today;
  const openDays = servers.find(server => server.id === serverId)?.openDays ?? 0;
  return state.firstDay - openDays * day;
}
