import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** All heroes gain from every array that the player has studied, whichever they stand in. */
export default ((_hero, { records, rows }) =>
  records('CmdTacticalVO').flatMap(({ refId, level }) =>
    rows('tacticalLevellRef', { refId })
      .filter(row => row.level <= level)
      .flatMap(({ effect }) => effect),
  )) satisfies HeroBonus;
