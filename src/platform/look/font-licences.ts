/** Licences of the fonts, which have to be shipped with the game. */
export const fontLicences: Readonly<Record<string, () => Promise<{ default: string }>>> = {
  sans: () => import('@fontsource/noto-sans-sc/LICENSE?raw'),
  serif: () => import('@fontsource/noto-serif-sc/LICENSE?raw'),
  brush: () => import('@fontsource/ma-shan-zheng/LICENSE?raw'),
};
