import { button, column, component, type Design, type Element, row, shape, text } from '#design';
import { inQuality, inset, qualityPages } from '../../公用0组件/cell';

interface PiecePopupOptions {
  pages?: Design['controllers'];
  /** Picture of the piece, in a box of 150 × 150 on the left of the header. */
  emblem: Element;
  /** Name of the text with the piece's name. */
  name?: string;
  /** Texts below the name. */
  facts: readonly Element[];
  /** An element on the right of the header, below the close button. */
  beside?: Element;
  width?: number;
}

const headerHeight = 200;

/**
 * Popup with the details of a piece of gear. The controller 品质 sets the header's colour. Hidden children leave no gap.
 */
export function piecePopup(
  { pages, emblem, name = 'lb_name', facts, beside, width = 640 }: PiecePopupOptions,
  children: readonly Element[],
): Design {
  return component(
    {
      width,
      height: 800,
      hug: 28,
      pages: { 品质: qualityPages, ...pages },
      userData: { isToCenter: 1, closeBtn: 'btn_close' },
    },
    [
      shape('pieceCard', { ...inset(0), when: inQuality }),
      shape('halo', { left: 8, top: 6, width: 190, height: 190, alpha: 0.5, untouchable: true }),
      row({ left: 28, top: 26, width: 150, height: 150 }, [emblem]),
      column({ left: 198, right: 76, top: 24, height: 154, gap: 6, main: 'centre' }, [
        text.name(name, '龙胆亮银枪', { self: 'stretch', height: 44, fit: 'shrink', size: 32 }),
        ...facts,
      ]),
      button.close('btn_close', { right: 16, top: 16 }),
      beside,
      column({ left: 26, right: 26, top: headerHeight + 16, gap: 12, live: true }, children),
    ],
  );
}

/** A text for the `facts` of a {@link piecePopup}. */
export const fact = (name: string, label: string): Element =>
  text.onTeal(name, label, { self: 'stretch', height: 34, fit: 'shrink', size: 24, color: '#FFF3DA' });
