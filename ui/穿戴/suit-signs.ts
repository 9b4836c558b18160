const withSkill = ['azurite', 'steel', 'red', 'jade', 'gold', 'violet', 'wood', 'silk'];
const others = ['azurite', 'red', 'jade', 'gold'];

/** The signs of the suits of ornaments, by their numbers. Those without a skill of their own have plainer ones. */
export const suitSigns: Readonly<Record<string, { icon: string }>> = Object.fromEntries(
  [...withSkill.map(tint => `gem-pendant ${tint}`), ...others.map(tint => `emerald ${tint}`)].map(
    (icon, at) => [String(at + 1), { icon }],
  ),
);
