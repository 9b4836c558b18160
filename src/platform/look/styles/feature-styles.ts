import type { Style } from './style';

/**
 * The styles of single features. They load with the designs that use them. Each file declares the names of its own:
 *
 * ```ts
 * export const league = addStyles({ leagueBanner: { draw: () => … } });
 *
 * declare module './feature-styles' {
 *   interface FeatureStyles extends Record<keyof typeof league, Style> {}
 * }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface FeatureStyles {}

const arrived = new Map<string, Style>();

/** Registers styles in the skin. */
export function addStyles<Name extends string>(styles: Record<Name, Style>): Record<Name, Style> {
  for (const [name, style] of Object.entries<Style>(styles)) arrived.set(name, style);
  return styles;
}

export function featureStyle(name: string): Style {
  const style = arrived.get(name);
  if (!style) throw new Error(`The style ${name} is not loaded: no design that is here uses it`);
  return style;
}
