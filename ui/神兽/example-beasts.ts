/*
 * Prepares a player with beasts, illusions and goods on an in-process server. The work is done
 * once, when the module loads: the records are written directly rather than through requests, and
 * the world is flushed at the end. Examples then only call `prepareBeasts` before they show a
 * screen.
 */
import { Currency, Item } from '#app/enum/goods';
import { CmdMagicCubeStatus } from '#app/generated/enums';
import { beastStones, illusionStones, shapeJades, soulStones } from '#ref/shared/pet-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

export const tiger = 1100001;
const [white, ink] = [1100101, 1100105];
const { activated } = CmdMagicCubeStatus;

const server = await InProcessServer.open({ rules: await rulesOf('pet') });
const { client } = server;
const { player, world } = client;

/** A player with all beasts awake and partly upgraded. */
const { role, records } = player;
Object.assign(role, { level: 64, magicCubeMana: 860 });
player.gain([
  { refId: Item.beastPill, number: 320 },
  { refId: Item.beastBook, number: 120 },
  { refId: beastStones, number: 18 },
  { refId: soulStones, number: 26 },
  { refId: illusionStones, number: 86 },
  { refId: shapeJades, number: 60 },
  { refId: Currency.gold, number: 8_600_000 },
]);
// Changes the beasts' existing records in place and adds none.
for (const beast of records.CmdMagicCubeInfoVO.all()) beast.status = activated;
Object.assign(records.CmdMagicCubePlayerInfoVO.get(), {
  level: 35,
  currExp: 62,
  skillLevel: 4,
  refineLevel: 9,
  soulLevel: 11,
  active: activated,
});
records.CmdMagicCubeIllusionVO.put({ refId: white, level: 6, status: activated });
// Unlike the one above, this illusion runs out: 500,000 seconds are a little less than six days.
records.CmdMagicCubeIllusionVO.put({
  refId: ink,
  level: 2,
  status: activated,
  endTime: world.seconds + 500_000,
});
// Gives the tiger the illusion without an end time, which was stored above.
records.CmdMagicCubeInfoVO.get(tiger).magicCubeIllusionRefId = white;
world.flush();

/** Makes this player the client's current one and lets the server answer its requests. */
export function prepareBeasts(): void {
  server.activate();
}
