import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Attributes of skins. Every owned skin strengthens all heroes of its kind, and the selected one gives more. */
export default (({ monsterRefId, skinRefId }, { record, rows }) =>
  rows('skinRef', { monsterRefId }).flatMap(({ refId }) => {
    const level = record('CmdSkinVO', refId)?.level;
    const [row] = level ? rows('skinLevelRef', { refId, level }) : [];
    if (!row) return [];
    return refId === skinRefId ? [...row.effect, ...row.onEffect] : row.effect;
  })) satisfies HeroBonus;
