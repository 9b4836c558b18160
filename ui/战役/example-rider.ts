import { DirectLine } from '../../test/net/direct-line';

const line = await DirectLine.open();
export const { player, world } = line.client;

Object.assign(player.role, { level: 42, vipLevel: 3, avatarId: '310001', avatarFrameId: 320001 });
world.settle();

/** Makes a player the client's to whom most copies are open. */
export const prepareRider = (): void => line.takeOver();
