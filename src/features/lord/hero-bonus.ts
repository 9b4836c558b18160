import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';

/** What the lord wears makes all who fight for him stronger. */
export default ((_hero, { records }) =>
  records('CmdCompomentVO')
    .filter(({ on }) => on)
    .flatMap(({ tlCmdCompomentAttribute }) =>
      tlCmdCompomentAttribute.flatMap(({ info }) => info),
    )) satisfies HeroBonus;
