/*
 * Prepares a player who has cleared two chapters of camps and part of the third, by calling the
 * sandbox's camp functions directly. `prepareStormer` activates the server and requests the home
 * page.
 */
import { DI } from '#app/controller/di';
import { rulesOf } from '#sandbox/core/rules-of';
import { campsOf, openChest, takeCamp } from '#sandbox/yi-ling-war/camps';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('yi-ling-war', 'rank') });
await Promise.all([DI.SDKMgr.createSDK('OstraSDK'), DI.ModelMgr.ModelYiLingWar.enter()]);
DI.SDKMgr.getSDK().isCanPay = () => true;
const { player, world } = server.client;
Object.assign(player.role, { level: 62, vipLevel: 5 });

/** Stars of each camp in the first three chapters. */
const taken = [Array(10).fill(3), Array(10).fill(3), [3, 3, 2, 3, 3, 1, 3]];
// Indexes become chapters from 1. The third list has seven entries, so chapter 3 ends at its
// seventh camp.
for (const [at, stars] of taken.entries()) {
  for (const [place, number] of stars.entries()) {
    const camp = campsOf(at + 1)[place];
    // Meets as many conditions as there are stars: 2 stars pass the first two types.
    takeCamp(
      player,
      camp,
      camp.starCondition.slice(0, number).map(({ type }) => type),
    );
  }
}
// Chapter 1 has 10 camps with 3 stars each, 30 in all, enough for the last chest.
for (const star of [10, 20, 30]) openChest(player, 1, star);
openChest(player, 2, 10);
world.flush();

/** Logs the client in as a player in the third chapter. */
export function prepareStormer(): void {
  server.activate();
  void DI.ModelMgr.ModelYiLingWar.sendYiLingHomePageReqMsg();
}

export const attempts = { battleNumber: 10, battleNumberMax: 10, buyNumber: 5 };
export const chestsOf = (chapter: number, ...stars: number[]) => stars.map(star => ({ chapter, star }));
