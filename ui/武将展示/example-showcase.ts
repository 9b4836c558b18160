import { DI } from '#app/controller/di';
import { rulesOf } from '#sandbox/core/rules-of';
import { openActivity } from '#sandbox/events/running-activities';
import { DirectLine } from '#test/net/direct-line';

const line = await DirectLine.open({ rules: await rulesOf('activity', 'hero-show') });
await import('#features/heroShow/index');
for (const type of ['monsterShow', 'skinShow'] as const) openActivity(line.client.world, type);
await DI.ModelMgr.enter();

export const prepareShowcase = (): void => line.takeOver();
