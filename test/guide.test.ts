/*
 * Follows the whole guide without interruption and measures it on the headless clock, then checks
 * what the player owns in the server's records.
 */
import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { HeroId } from '#app/enum/hero-id';
import { clock } from './headless/clock';
import { followGuide, startGuided, unclaimedGifts } from './headless/follow-guide';

const { zhugeLiang } = HeroId;
const minutes = 60_000;

it('leads a new player from the first victory to the first gifts in four minutes', async () => {
  const client = await startGuided();
  const begun = clock.now;
  let entered = 0;
  await followGuide(client, () => {
    // Keeps the time of the first call, because `||=` assigns only while `entered` is 0.
    entered ||= clock.now;
  });
  expect(clock.now - begun).toBeLessThan(4 * minutes);
  // One and a half minutes are 90,000 ms.
  expect(entered - begun).toBeLessThan(1.5 * minutes);

  const [{ records }] = client.world.allPlayers();
  const heroes = records.CmdMonsterVO.all();
  expect(DI.ModelMgr.ModelStage.getStageById()).toBe(1);
  // If the hero is missing, the level is undefined and the comparison fails too.
  expect(heroes.find(({ monsterRefId }) => monsterRefId === zhugeLiang)?.level).toBeGreaterThan(1);
  expect(heroes.length).toBeGreaterThan(6);
  expect(unclaimedGifts()).toEqual([]);
});
