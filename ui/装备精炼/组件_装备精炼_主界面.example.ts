import { EquipRefineMain } from '#app/game/equip/refining/equip-refine-main';
import { screenExample } from '#design/example';
import { prepareForge, veteran } from './example-forge';

export default screenExample(EquipRefineMain, {
  prepare: prepareForge,
  typical: { heroId: veteran },
  fullest: { heroId: veteran, refines: true },
});
