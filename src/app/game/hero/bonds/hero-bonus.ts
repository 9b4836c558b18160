import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Who is bound to a hero makes him stronger, the more so the more stars he has. */
export default (({ monsterRefId, fetter }, { record, rows }) =>
  (fetter?.star ?? []).flatMap(({ star: place, monsterId }) => {
    const star = record('CmdMonsterVO', monsterId)?.star;
    const [bond] = rows('monsterFetterRef', { monsterRefId, star: place });
    return star && bond ? (rows('monsterFetterStarRef', { star, type: bond.type })[0]?.effect ?? []) : [];
  })) satisfies HeroBonus;
