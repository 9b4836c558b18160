import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Every array that the player has studied helps all heroes, whichever array they stand in. */
export default ((_hero, { records, rows }) =>
  records('CmdTacticalVO').flatMap(({ refId, level }) =>
    rows('tacticalLevellRef', { refId })
      .filter(row => row.level <= level)
      .flatMap(({ effect }) => effect),
  )) satisfies HeroBonus;
