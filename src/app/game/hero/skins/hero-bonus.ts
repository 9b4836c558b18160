import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Each skin makes all heroes of its kind stronger as soon as the player owns it, and the one that they wear more so. */
export default (({ monsterRefId, skinRefId }, { record, rows }) =>
  rows('skinRef', { monsterRefId }).flatMap(({ refId }) => {
    const level = record('CmdSkinVO', refId)?.level;
    const [row] = level ? rows('skinLevelRef', { refId, level }) : [];
    if (!row) return [];
    return refId === skinRefId ? [...row.effect, ...row.onEffect] : row.effect;
  })) satisfies HeroBonus;
