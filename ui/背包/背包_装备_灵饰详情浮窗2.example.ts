import { DI } from '#app/controller/di';
import { BagDecorationInfo } from '#app/game/hero/ornaments/bag-decoration-info';
import { screenExample } from '../../design/example';
import { prepareCollector } from './example-bag';

const [dragon, tiger] = [1_901_015, 1_902_022];

/** Until the player has ornaments, the table tells what one can do. */
function prepare(): void {
  prepareCollector();
  const { ModelDecoration } = DI.ModelMgr;
  Object.defineProperty(DI.ModelMgr, 'ModelDecoration', {
    configurable: true,
    value: {
      ...ModelDecoration,
      getBaseProps: (_id: unknown, refId: number) =>
        DI.Ref.RefMgrdecorationRef.getRef('refId', refId)?.baseEffect,
      getRandomProps: () => [
        { type: 3, incValue: 474 },
        { type: 22, incValue: 4 },
      ],
    },
  });
}

export default screenExample(BagDecorationInfo, {
  prepare,
  typical: { refId: tiger },
  fullest: { refId: dragon, id: 1 },
});
