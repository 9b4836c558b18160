import { EquipRefineItemInfo } from '#app/game/equip/refining/equip-refine-item-info';
import { screenExample } from '#design/example';
import { core, prepareForge } from './example-forge';

export default screenExample(EquipRefineItemInfo, {
  prepare: prepareForge,
  typical: { data: core, showUse: true },
});
