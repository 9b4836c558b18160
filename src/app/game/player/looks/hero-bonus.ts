import { wornFields } from '#app/enum/ornament';
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Attributes that a lord's looks give to all his heroes. Upgraded titles give more. */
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
