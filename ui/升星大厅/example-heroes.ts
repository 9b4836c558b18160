/*
 * Opens an in-process server while the module loads and gives its player goods and heroes. Screens
 * that import it wait for the top-level `await` and then call `prepareHeroes`; `server` is
 * exported too, for examples that need more than that.
 */
import { Currency, Item } from '#app/enum/goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { createHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

export const server = await InProcessServer.open({ rules: await rulesOf('transformation') });
const { player, world } = server.client;

/** A player with many heroes: some upgraded, some to consume, and two that are locked. */
player.role.level = 64;
player.role.maxMonsterCount = 300;
player.gain([
  { refId: Currency.gold, number: 86_000_000 },
  { refId: Currency.heroExperience, number: 8_600_000 },
  { refId: Item.ascensionPill, number: 42_000 },
  { refId: Item.rebirthStone, number: 36 },
  { refId: Item.shardsOf4Stars, number: 64 },
  { refId: 900202, number: 18 },
  { refId: 900105, number: 46 },
  { refId: 900304, number: 27 },
]);

/**
 * Takes the short id: `add(202, 13, 180)` creates hero 800202 and then sets 13 stars and level
 * 180. It returns the hero, so callers can set further fields.
 */
const add = (id: number, star: number, level = 1) => {
  return Object.assign(createHero(player, 800_000 + id), { star, level });
};
// Three copies of each of nine heroes, two at level 1 and one at level 40, so that there are
// duplicates with equal stars.
for (const id of [102, 103, 201, 202, 203, 205, 303, 401, 502]) {
  add(id, 5);
  add(id, 5);
  add(id, 5, 40);
}
for (const id of [101, 204, 301, 302, 304, 501]) {
  add(id, 4);
  add(id, 4, 20);
}
for (const id of [105, 206, 306]) add(id, 3);
add(202, 13, 180).caste = 5;
add(303, 11, 160);
add(205, 8, 120);
// Both are created here, inside the loop's list, and locked at once.
for (const hero of [add(504, 5, 60), add(204, 6, 90)]) hero.isLock = true;
world.flush();

/** Logs the client in as this player. */
export const prepareHeroes = () => server.activate();
