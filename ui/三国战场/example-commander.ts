import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('element-plane', 'yi-ling-war') });
const { player, world } = server.client;
Object.assign(player.role, { level: 50, vipLevel: 3 });
world.flush();

/** Logs the client in as a player who has unlocked most of the side campaigns. */
export const prepareCommander = (): void => server.activate();
