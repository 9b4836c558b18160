/** Font families of the text styles, and their files in the font packages. */
export const fontFiles = {
  sans500: '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff2',
  sans700: '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2',
  serif900: '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-900-normal.woff2',
  brush400: '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
  digits900: '@fontsource/noto-sans-sc/files/noto-sans-sc-latin-900-normal.woff2',
} as const;

export type FontFamily = keyof typeof fontFiles;

/** Returns the weight, with which the name of each family ends. Fallback fonts use it, too. */
export function weightOf(family: FontFamily): string {
  return family.slice(-3);
}

const substitutes: { readonly [Family in FontFamily]?: readonly FontFamily[] } = {
  digits900: ['sans700'],
  brush400: ['serif900'],
};

/**
 * Returns the families for CSS: the requested one, then fallbacks for characters that it lacks. The font for digits has
 * no Chinese, the brush font lacks some names, and players' texts may need system fonts.
 */
export function fontStack(family: FontFamily): string[] {
  const rare = ['Noto Sans CJK SC', 'sans-serif'];
  return [family, ...(substitutes[family] ?? []), ...rare];
}
