type File = Promise<{ default: string }>;

/** Where to read the licence of each font. The files come with the game. */
export const fontLicences: Readonly<Record<string, () => File>> = {
  sans: () => import('@fontsource/noto-sans-sc/LICENSE?url&no-inline'),
  serif: () => import('@fontsource/noto-serif-sc/LICENSE?url&no-inline'),
  brush: () => import('@fontsource/ma-shan-zheng/LICENSE?url&no-inline'),
};
