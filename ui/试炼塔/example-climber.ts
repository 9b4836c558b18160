/*
 * Opens an in-process server while the module loads and plays its player forward, so importers
 * receive a finished state. Goods and floors come first, then the stars, a sale and the claimed
 * rewards.
 */
import { trialGoods } from '#ref/shared/tower-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { offersOfKind } from '#sandbox/economy/offers';
import { earnStars } from '#sandbox/tower/stars';
import { climbTower, passFloor, trialTower } from '#sandbox/tower/tower';
import { InProcessServer } from '#test/net/in-process-server';

/** A player on high floors of both towers who owns the pass of the trial tower. */
export const server = await InProcessServer.open({
  rules: await rulesOf('tower', 'recharge', 'shop', 'rank', 'people'),
});
const { player } = server.client;
Object.assign(player.role, { level: 60, diamond: 12_860 });
player.gain([
  { refId: trialGoods.tokens, number: 3680 },
  { refId: trialGoods.starStones, number: 46 },
]);
passFloor(player, climbTower, 46);
passFloor(player, trialTower, 27);
// Runs up to the floor passed above. Floors divisible by 4 get one star entry, the other 21 get
// three: 6 + 63 = 69.
for (let floor = 1; floor <= 27; floor++) earnStars(player, floor, floor % 4 ? [1, 2, 3] : [1]);
offersOfKind(player, 'TrialTower').sell(1_401_001);
// These claims go through the client's own request instead of changing the player directly.
for (const refId of [180_005, 180_010, 180_015]) server.client.ask('CmdClimbTowerRewardReqMsg', { refId });
