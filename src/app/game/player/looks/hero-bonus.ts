import { wornFields } from '#app/enum/ornament';
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** What a lord wears makes all his heroes stronger. A title that was raised does so more. */
export default (({ playerId }, { record, rows }) => {
  const lord = record('CmdPlayerVO', playerId);
  if (!lord) return [];
  return Object.values(wornFields).flatMap(field => {
    const refId = Number(lord[field]);
    const level = record('CmdOrnamentVO', refId)?.level || 1;
    const [look] = [...rows('ornamentLevelRef', { refId, level }), ...rows('ornamentRef', { refId })];
    return look?.effect ?? [];
  });
}) satisfies HeroBonus;
