import { column, type Element, row, shape, text } from '#design';
import { inset } from '../公用0组件/cell';
import { sceneHeader } from '../样板/scene-header';

/** Hue of windows about the stars of fate. */
export const fateHue = 244;

const night = { name: 'field-map/stars', left: -90, top: -130, width: 790, height: 834 };

/** Header of a window about a star: its name, a line of text, and buttons. */
export const starHeader = (name: string, line: Element, buttons: readonly Element[] = []): Element =>
  sceneHeader({ height: 164, art: night }, [
    shape('halo', { left: 14, top: 0, width: 164, height: 164 }),
    shape('starGemLit', { left: 36, top: 22, width: 120, height: 120 }),
    row({ ...inset(0), padding: [0, 20, 0, 190], gap: 12 }, [
      column({ grow: 1, gap: 2 }, [text.title(name, '破军星', { size: 44 }), line]),
      ...buttons,
    ]),
  ]);
