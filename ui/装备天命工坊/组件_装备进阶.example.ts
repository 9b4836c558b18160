import { EquipUpgrade } from '#app/game/equip/equip-upgrade';
import { screenExample } from '#design/example';
import { pieceOf, prepareEquipment } from './example-equipment';

export default screenExample(EquipUpgrade, {
  prepare: prepareEquipment,
  typical: pieceOf(600_601),
  fullest: pieceOf(600_711),
});
