import { BagDecorationInfo } from '#app/game/hero/ornaments/bag-decoration-info';
import { screenExample } from '#design/example';
import { armed, prepareGear, settledPiece } from '../武将/example-gear';

export default screenExample(BagDecorationInfo, {
  prepare: prepareGear,
  typical: { refId: 1_902_022 },
  fullest: { refId: 1_907_025, id: settledPiece, btnType: '已穿戴', putOnType: 2, monsterUid: armed },
});
