import { DI } from '#app/controller/di';
import { rulesOf } from '../../sandbox/rules-of';
import { DirectLine } from '../../test/net/direct-line';

const line = await DirectLine.open({ rules: await rulesOf('activity', 'hero-show') });
await import('#features/heroShow/index');
await DI.ModelMgr.enter();

export const prepareShowcase = (): void => line.takeOver();
