import { allGrown } from '../../sandbox/handlers/hero-growth';
import { rulesOf } from '../../sandbox/rules-of';
import { DirectLine } from '../../test/net/direct-line';

const line = await DirectLine.open({ rules: await rulesOf('friend', 'people', 'game-copy') });
export const { client } = line;
const { player, world } = client;

Object.assign(player.role, { level: 46, vipLevel: 3, avatarId: '310001', avatarFrameId: 320001 });
for (const hero of player.records.CmdMonsterVO.all()) {
  Object.assign(hero, { level: 60, star: 6, caste: 5 });
}
allGrown(player);
/** The stages of the daily copies that he has passed. */
const passed = [101, 102, 103, 104, 201, 202, 301, 401, 402];
player.featureData.get('daily copies passed', () => ({ passed: [] as number[] })).passed.push(...passed);
world.settle();

/** Makes a player the client's to whom most copies are open. */
export const prepareRider = (): void => line.takeOver();
