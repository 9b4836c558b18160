/*
 * Builds the common frame of a defeat screen: the lost field first, then a vertically centred
 * group. That group holds the caller's crest, the greyed ribbon with the title and, in the same
 * column as the ribbon, a band with the caller's children. Without pages, the component receives
 * undefined for them.
 */
import { centredVertically, column, component, type Design, shape, stack, text } from '#design';
import type { Child, ComponentProperties } from '#design/form/flows';
import { lostField } from '../样板/battles/after-battle';

interface DefeatForm {
  /** Elements above the ribbon, and the ribbon's distance from the upper edge. */
  crest: readonly Child[];
  top: number;
  pages?: ComponentProperties['pages'];
}

const ash = '#D3DADC';

/** Result screen after a defeat. */
export function defeat(title: string, { crest, top, pages }: DefeatForm, children: readonly Child[]): Design {
  return component({ width: 720, height: 1280, skin: 'dim', pages, userData: { isToFull: 1 } }, [
    lostField(),
    centredVertically([
      ...crest,
      column({ left: 0, right: 0, top, gap: 24, cross: 'centre' }, [
        stack({ width: 400, height: 86 }, [
          shape('ribbon', { grayed: true }),
          text.ribbon('title', title, { centre: 'both', color: ash }),
        ]),
        column(
          { self: 'stretch', skin: 'band', padding: [28, 0, 32, 0], gap: 22, cross: 'centre' },
          children,
        ),
      ]),
    ]),
  ]);
}
