/** The enamel colours of icons: light, middle, dark, from top to bottom. */
export const tints = {
  gold: ['#FFF4C8', '#F0B94A', '#A4661A'],
  steel: ['#FFFFFF', '#B9C9CF', '#64808C'],
  jade: ['#DDF8DC', '#6FC08F', '#2A7A5C'],
  azurite: ['#DDF3FA', '#67AECB', '#256885'],
  violet: ['#F3DDFF', '#B77FDB', '#6C3B98'],
  silk: ['#FFFFFF', '#F3E4C0', '#C2A36A'],
  red: ['#FFDACB', '#E8664C', '#A02B1D'],
  wood: ['#F8DDB0', '#C58C4E', '#7A4A20'],
} as const;

export type Tint = keyof typeof tints;
