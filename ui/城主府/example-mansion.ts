/*
 * Opens an in-process server while the module loads and builds up a lord: rank, materials, counted
 * actions, 200 forged pieces and a log of some of them. The equipped pieces are picked from the
 * forged ones, so forging has to come first. Screens call `prepareMansion` to activate the server
 * with this state.
 */
import { DI } from '#app/controller/di';
import { charcoal, drawings, ore } from '#ref/shared/lord-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { forgePiece, kindOf, lordOf } from '#sandbox/lord/gear';
import { addLordRecord } from '#sandbox/lord/records';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('lord', 'shop', 'friend', 'equip') });
const { client } = server;
const { player, world } = client;
const { CmdCompomentVO: pieces } = player.records;
await DI.ModelMgr.ModelRechargeFund.enter();

/** A lord of high rank with an upgraded forge. */
Object.assign(player.role, { level: 68, levelExp: 4000 });
// The end time lies 8325 seconds ahead of the world's clock, so a countdown starts at 2:18:45.
Object.assign(lordOf(player), { level: 14, offical: 6, levelEndTime: world.seconds + 8325 });
player.gain([
  { refId: 1500022, number: 6 },
  { refId: 1500023, number: 620 },
  { refId: ore, number: 3260 },
  { refId: drawings, number: 36 },
  { refId: charcoal, number: 9 },
]);
countAction(player, 'CmdSummonOnceReqMsg', 3);
countAction(player, 'CmdMainTakeRewardReqMsg', 1);
countAction(player, 'lordGearForged', 100);
const places = [1, 2, 3, 4, 5, 6];
const forged = Array.from({ length: 200 }, () => forgePiece(player));
/**
 * Pieces of one type, highest score first. `filter` makes a new array, so sorting it leaves
 * `forged` in the order of forging.
 */
const best = (type: number) =>
  forged.filter(({ refId }) => kindOf(refId).type === type).sort((left, right) => right.score - left.score);
// Equips a copy of the best piece of each type. This needs at least one piece of every type among
// the 200, since the copy takes its ids from there.
for (const type of places) pieces.put({ ...best(type)[0], on: true });
// Logs the first nine pieces in order of forging, whatever their score, each together with 24 ore.
for (const { refId } of forged.slice(0, 9)) {
  addLordRecord(player, 1, [
    { refId, number: 1 },
    { refId: ore, number: 24 },
  ]);
}
world.flush();

/** The equipped piece of the first slot, and a better one from the forge. */
export const [worn, next] = best(1);

/** Logs the client in as this player. */
export const prepareMansion = (): void => server.activate();
