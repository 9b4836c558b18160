import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Attributes from the heroes who are bound to a hero. They depend on the stars of the bound heroes. */
export default (({ monsterRefId, fetter }, { record, rows }) =>
  (fetter?.star ?? []).flatMap(({ star: place, monsterId }) => {
    const star = record('CmdMonsterVO', monsterId)?.star;
    const [bond] = rows('monsterFetterRef', { monsterRefId, star: place });
    return star && bond ? (rows('monsterFetterStarRef', { star, type: bond.type })[0]?.effect ?? []) : [];
  })) satisfies HeroBonus;
