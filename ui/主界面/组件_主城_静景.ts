import { component, part, picture } from '#design';

/** How far the view has moved along the city. */
const scroll = 740;

type Building = readonly [
  name: string,
  x: number,
  y: number,
  box: readonly [number, number, number, number],
  scale?: number,
];

/** A layer, of which the view shows a part, and what stands on it: by the place of its foot and the box around that. */
function layer(name: string, width: number, share: number, buildings: readonly Building[] = []) {
  const left = -scroll * share;
  return [
    picture(`city/${name}`, { left, top: 0, width, height: 1280 }),
    ...buildings.map(([building, x, y, [boxX, boxY, boxWidth, boxHeight], scale = 1]) =>
      picture(`city/${building}`, {
        left: left + x + boxX * scale,
        top: y + boxY * scale,
        width: boxWidth * scale,
        height: boxHeight * scale,
      }),
    ),
  ];
}

/** The city as one picture. */
export default component({ width: 720, height: 1280, userData: { isToFull: 1 } }, [
  picture('city/layer-1-sky', { left: 0, right: 0, top: 0, bottom: 0, fit: 'cover' }),
  part('com_city', { left: 0, bottom: 0, width: 720, height: 1280 }, [
    ...layer('layer-2-far-peaks', 942, 0.15),
    ...layer('layer-3-near-peaks', 1164, 0.3),
    ...layer('layer-4-hill', 1608, 0.6, [
      ['hermit', 604, 506, [-146, -200, 325, 227], 0.8],
      ['star', 1110, 500, [-122, -285, 264, 314], 0.8],
    ]),
    ...layer('layer-5-palace', 1904, 0.8, [
      ['council', 500, 738, [-174, -277, 348, 308]],
      ['mansion', 952, 736, [-263, -327, 535, 366]],
      ['sage', 1368, 738, [-154, -222, 343, 253]],
    ]),
    ...layer('layer-6-street', 2200, 1, [
      ['shop', 892, 964, [-139, -225, 276, 252]],
      ['bazaar', 1226, 968, [-155, -178, 337, 209]],
    ]),
    ...layer('layer-7-wall', 2496, 1.2),
  ]),
]);
