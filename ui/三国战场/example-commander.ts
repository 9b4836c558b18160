import { rulesOf } from '#sandbox/core/rules-of';
import { DirectLine } from '#test/net/direct-line';

const line = await DirectLine.open({ rules: await rulesOf('element-plane', 'yi-ling-war') });
const { player, world } = line.client;
Object.assign(player.role, { level: 50, vipLevel: 3 });
world.flush();

/** Connects the client to a player who has unlocked most of the side campaigns. */
export const prepareCommander = (): void => line.takeOver();
