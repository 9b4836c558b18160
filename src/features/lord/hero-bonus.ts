import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** Attributes that the lord's gear adds to all of his heroes. */
export default ((_hero, { records }) =>
  records('CmdCompomentVO')
    .filter(({ on }) => on)
    .flatMap(({ tlCmdCompomentAttribute }) =>
      tlCmdCompomentAttribute.flatMap(({ info }) => info),
    )) satisfies HeroBonus;
