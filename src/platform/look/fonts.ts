/** The font families that texts name, and the package file that holds each. */
export const fontFiles = {
  sans500: '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-500-normal.woff2',
  sans700: '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2',
  serif900: '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-900-normal.woff2',
  brush400: '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
  digits900: '@fontsource/noto-sans-sc/files/noto-sans-sc-latin-900-normal.woff2',
} as const;

export type FontFamily = keyof typeof fontFiles;

/** Families end with their weight, which the machine's fonts should have, too. */
export function weightOf(family: FontFamily): string {
  return family.slice(-3);
}

const substitutes: { readonly [Family in FontFamily]?: readonly FontFamily[] } = {
  digits900: ['sans700'],
  brush400: ['serif900'],
};

/**
 * The families to name in a text style: first the one meant, then those that hold the characters it lacks. The
 * digits' font has no Chinese, the brush lacks some names, and what only players write may need the machine's fonts.
 */
export function fontStack(family: FontFamily): string[] {
  const rare = ['Noto Sans CJK SC', 'sans-serif'];
  return [family, ...(substitutes[family] ?? []), ...rare];
}
