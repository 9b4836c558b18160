/** The licence of each font. The game must bring them with it. */
export const fontLicences: Readonly<Record<string, () => Promise<{ default: string }>>> = {
  sans: () => import('@fontsource/noto-sans-sc/LICENSE?raw'),
  serif: () => import('@fontsource/noto-serif-sc/LICENSE?raw'),
  brush: () => import('@fontsource/ma-shan-zheng/LICENSE?raw'),
};
