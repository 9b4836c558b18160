/*
 * Starts an in-process server with both showcase activities open. This happens once, on import,
 * and before the models are entered; prepareShowcase then just activates the server.
 */
import { DI } from '#app/controller/di';
import { rulesOf } from '#sandbox/core/rules-of';
import { openActivity } from '#sandbox/events/running-activities';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('activity', 'hero-show') });
await import('#features/heroShow/index');
for (const type of ['monsterShow', 'skinShow'] as const) openActivity(server.client.world, type);
await DI.ModelMgr.enter();

export const prepareShowcase = (): void => server.activate();
