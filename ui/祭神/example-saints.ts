/*
 * Sets up a level 80 player with currencies, materials and one saint's record. This runs once,
 * when the module loads; `prepareSaints` only activates the finished server.
 */
import { Currency } from '#app/enum/goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('saint-level') });
// Imported for its side effects, as no export is used.
await import('#features/saintLevel/index');
const { player } = server.client;
player.role.level = 80;
player.gain([Currency.gold, Currency.diamonds].map(refId => ({ refId, number: 860_000 })));
player.gain([200_480, 200_481, 200_482, 200_483].map(refId => ({ refId, number: 320 })));
player.gain([
  { refId: 200_484, number: 6 },
  { refId: 200_485, number: 140 },
]);
player.records.CmdSaintInfoVO.put({ refId: 1, level: 27, currExp: 40, caste: 21 });

/** A player who has upgraded only the first saint. */
export const prepareSaints = (): void => server.activate();
