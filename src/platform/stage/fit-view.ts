/** Where the view lies in the window, in CSS pixels, and how many UI units it shows. */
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
/** As tall as phones are; a taller window keeps a margin above and below. */
const highestView = 1600;

/**
 * Fits the view into a window: always 720 units wide, as high as the window's shape asks for within what the
 * screens are made for, centred where the window is wider or taller than that.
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
