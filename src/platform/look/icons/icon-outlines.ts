let outlines: Readonly<Record<string, string>> | undefined;
let loading: Promise<void> | undefined;

/**
 * Fetches the outlines of all icons. Pictures call for it themselves and show their icon when it is done; a
 * start that waits for it shows none late.
 */
export function loadIcons(): Promise<void> {
  loading ??= fetchOutlines();
  return loading;
}

async function fetchOutlines(): Promise<void> {
  try {
    outlines = (await import('../generated/icons')).icons;
  } catch (error) {
    // The next picture tries again.
    loading = undefined;
    throw error;
  }
}

export function hasIcons(): boolean {
  return outlines !== undefined;
}

/**
 * An icon's outline as an SVG path in a box of 512 × 512; nothing before the icons are loaded. What is no icon's
 * name gets a knapsack.
 */
export function outlineOf(icon: string): string | undefined {
  return outlines?.[icon] ?? outlines?.knapsack;
}
