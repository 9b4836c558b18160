import { column, component, type Design, part, picture, shape, stack, text } from '#design';
import type { Child, ComponentProperties } from '#design/form/flows';
import { inset } from '../../公用0组件/cell';
import { cheeringArmy, lostField } from './after-battle';
import { outcome, ribbonTop } from './triumph';

interface EndForm {
  /** Controller of the result, with its pages for a victory and a defeat. */
  controller: string;
  won: string;
  lost: string;
  titles: readonly [won: string, lost: string];
  pages?: ComponentProperties['pages'];
}

const ash = '#D3DADC';

/** Result screen of a battle between players: gold after a victory, grey after a defeat. */
export function contestEnd(
  { controller, won, lost, titles, pages }: EndForm,
  children: readonly Child[],
): Design {
  const isWon = { [controller]: won };
  const isLost = { [controller]: lost };
  return component(
    {
      width: 720,
      height: 1280,
      skin: 'dim',
      pages: { [controller]: [won, lost].sort(), ...pages },
      userData: { isToFull: 1 },
    },
    [
      cheeringArmy(isWon),
      lostField(isLost),
      // The padding moves the content slightly above the middle, which looks more centred.
      column({ ...inset(0), padding: [0, 0, 40, 0], gap: 22, main: 'centre', cross: 'centre', live: true }, [
        stack({ width: 720, height: ribbonTop + 86 }, [
          // The rays are larger than this part, so that they take no space from the elements below.
          part('', { left: 0, top: ribbonTop, width: 720, height: 86, on: isWon }, [
            picture('fx/rays', {
              left: -340,
              top: -657,
              width: 1400,
              height: 1400,
              alpha: 0.35,
              additive: true,
            }),
          ]),
          outcome(isWon, isLost),
          stack({ centre: 'x', bottom: 0, width: 400, height: 86 }, [
            shape('ribbon', { when: { [controller]: { [lost]: { grayed: true } } } }),
            text.ribbon(titles[0], {
              ...inset(0),
              align: 'centre',
              valign: 'middle',
              when: { [controller]: { [lost]: { text: titles[1], color: ash } } },
            }),
          ]),
        ]),
        column(
          { self: 'stretch', cross: 'centre', skin: 'band', padding: [28, 0, 30, 0], gap: 22, live: true },
          children,
        ),
      ]),
    ],
  );
}
