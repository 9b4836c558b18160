/** Position of the view in the window in CSS pixels, and its size in UI units. */
export interface ViewFit {
  width: number;
  height: number;
  /** CSS pixels per UI unit. */
  scale: number;
  left: number;
  top: number;
}

export const viewWidth = 720;
const lowestView = 1280;
/** The height of tall phones. Higher windows have margins above and below. */
const highestView = 1600;

/**
 * Fits the view into a window. The view is always 720 units wide. Its height follows the window's shape, within the
 * limits that the screens support; larger windows have margins.
 */
export function fitView(windowWidth: number, windowHeight: number): ViewFit {
  const wanted = Math.round((viewWidth * windowHeight) / windowWidth);
  const height = Math.min(Math.max(wanted, lowestView), highestView);
  const scale = Math.min(windowWidth / viewWidth, windowHeight / height);
  return {
    width: viewWidth,
    height,
    scale,
    left: (windowWidth - viewWidth * scale) / 2,
    top: (windowHeight - height * scale) / 2,
  };
}
