/*
 * Composes the city scene from the sky to the front wall, with later children drawn over earlier
 * ones. `layer` turns the entries of `buildings` into houses on a layer's picture, and
 * `nameBoards` turns the same entries into boards in separate parts. These parts come after all
 * the layers, so that no nearer layer, such as the wall, covers a name. Sky, stars, moon and sun
 * sit in the background, outside the parallax layers, and `seenBy` marks what belongs to day or
 * night.
 */
import { component, type Element, part, picture, type TransitionStep } from '#design';
import { type Building, house, nameBoard } from './building';
import { drawn } from './drawn';
import { flock } from './flock';
import { seenBy } from './seen-by';

/**
 * Shared by the component and its layers. Layers keep this height and are pinned to the lower
 * edge, so their inner coordinates hold on taller displays, where the extra space appears above
 * them.
 */
const height = 1280;
/** Fills taller displays. Other layers are pinned to the lower edge. */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** Widths of the layers for the parallax effect: farther layers are narrower and scroll more slowly. */
const widths = {
  超远景3: 942,
  超远景2: 1164,
  超远景: 1608,
  远景: 1904,
  中景: 2200,
  前景: 2496,
} as const;

/**
 * Derived from `widths`, so a new layer needs a width before buildings or lanterns can be assigned
 * to it.
 */
type LayerName = keyof typeof widths;

/**
 * Coordinates count from the upper left corner of the building's own layer, not from the screen,
 * so `x` has to fit that layer's width: 1984 is valid in the layer that is 2200 wide. A building
 * that moves to another layer needs a new position. Each `drawing` needs an entry in `siteFlags`.
 */
const buildings: Partial<Record<LayerName, readonly Building[]>> = {
  超远景: [
    { key: '天命魂殿', drawing: 'soul', at: [150, 522], size: 0.8, solid: [230, 190] },
    { key: '通天塔', drawing: 'tower', at: [345, 522], size: 0.72, solid: [110, 300] },
    { key: '武将回收', drawing: 'hermit', at: [620, 526], size: 0.8, solid: [220, 140] },
    { key: '升星大厅', drawing: 'star', at: [1110, 522], size: 0.8, solid: [180, 220] },
    { key: '转生神坛', drawing: 'rebirth', at: [1336, 524], size: 0.82, solid: [220, 190] },
  ],
  远景: [
    { key: '诸侯争霸', drawing: 'council', at: [178, 738], solid: [290, 220] },
    { key: '武将招募', drawing: 'recruit', at: [500, 736], solid: [300, 190] },
    { key: '城主府', drawing: 'mansion', at: [952, 736], solid: [500, 260] },
    { key: '聚义厅', drawing: 'sage', at: [1368, 738], solid: [300, 200] },
    { key: '珍宝阁', drawing: 'treasure', at: [1764, 736], solid: [210, 280] },
  ],
  中景: [
    { key: '竞技场', drawing: 'arena', at: [200, 968], solid: [310, 170] },
    { key: '工坊', drawing: 'workshop', at: [562, 964], solid: [270, 180] },
    { key: '商店', drawing: 'shop', at: [892, 964], solid: [220, 200] },
    { key: '神秘商店', drawing: 'bazaar', at: [1226, 968], solid: [300, 150] },
    { key: '凝香阁', drawing: 'beauty', at: [1598, 968], solid: [320, 190] },
    { key: '三国战场', drawing: 'front', at: [1984, 966], solid: [310, 200] },
  ],
};

/** Positions of the lanterns' light along the roads. */
const lanterns: Partial<Record<LayerName, readonly (readonly [x: number, y: number])[]>> = {
  远景: [300, 640, 800, 1104, 1250, 1600, 1810].map(x => [x, 765] as const),
  中景: [60, 390, 722, 1052, 1404, 1790, 2140].map(x => [x, 985] as const),
};

/** A layer with its picture, buildings and lights. */
function layer(name: LayerName, drawing: string, more: readonly Element[] = []): Element {
  // Layers without an entry, such as the front wall, simply get no houses.
  const houses = (buildings[name] ?? []).map(house);
  // The order of the children is the drawing order: the layer's picture, then roads or clouds from
  // `more`, then the houses, and the lantern light on top of them.
  return part(name, { left: 0, bottom: 0, width: widths[name], height }, [
    drawn(`city/${drawing}`),
    ...more,
    ...houses,
    seenBy(
      'night',
      (lanterns[name] ?? []).map(at => drawn('city/lamplight', { at, size: 0.9 })),
    ),
  ]);
}

/**
 * Has the same box as the layer called `name`, so a building's foot has the same coordinates in
 * both. The two must scroll by the same amount, or the boards drift away from their houses. A
 * layer without buildings yields an empty part.
 */
function nameBoards(name: LayerName): Element {
  return part(
    `${name}_btn`,
    { left: 0, bottom: 0, width: widths[name], height },
    (buildings[name] ?? []).map(nameBoard),
  );
}

/** A drifting cloud with its centre at (x, y). */
const cloud = (kind: 1 | 2 | 3, x: number, y: number): Element =>
  drawn(`city/cloud-${kind}`, { at: [x, y], moves: 'drifts' });

/**
 * Each pair is x and scale. All start at the same y, and the differing scales make some look
 * farther away.
 */
const skyLanterns = seenBy(
  'night',
  [
    [120, 0.6],
    [260, 0.9],
    [390, 0.5],
    [520, 0.75],
    [640, 1],
    [770, 0.55],
    [880, 0.85],
    [1010, 0.65],
  ].map(([x, size]) => drawn('city/sky-lantern', { at: [x, 470], size, moves: 'rises' })),
);

/** Area of a layer in which people walk. */
const road = (name: LayerName, top: number, breadth: number): Element =>
  part('road', { left: 0, top, width: widths[name], height: breadth }, []);

/** Turns the sun's rays and changes their brightness. */
const sunshine: readonly TransitionStep[] = [
  { child: 'rays', at: 0, duration: 96, ease: 'linear', to: { rotation: 360 } },
  ...Array.from({ length: 8 }, (_, index): TransitionStep => {
    // Brightness alternates between 0.2 and 0.07. Eight steps of 12 fill the 96 of the rotation,
    // and the last one, from 84 to 96, ends at 0.07, the alpha with which the rays start. A repeat
    // therefore shows no jump; a change to the count or duration has to keep that sum.
    const isBright = index % 2 === 0;
    return {
      child: 'rays',
      at: 12 * index,
      duration: 12,
      ease: 'sineInOut',
      to: { alpha: isBright ? 0.2 : 0.07 },
    };
  }),
];

/** The city's layers, from the sky to the wall in front. */
export default component({ width: 720, height }, [
  part('背景', whole, [
    picture('city/layer-1-sky', whole),
    seenBy('night', [drawn('city/stars')]),
    part('', { left: 0, bottom: 0, width: 720, height }, [
      seenBy('night', [drawn('city/moon', { at: [150, 236] })]),
      seenBy('day', [drawn('city/sun')]),
      cloud(1, 284, 208),
      cloud(2, 560, 254),
      cloud(3, 470, 172),
      // Clouds above the standard height, for taller displays.
      cloud(2, 150, -30),
      cloud(1, 560, -120),
      cloud(3, 330, -180),
    ]),
  ]),
  part(
    'comEff',
    { left: -50, bottom: 844, width: 400, height: 400, transitions: { t0: { steps: sunshine } } },
    [picture('rays', 'fx/rays', { width: 400, height: 400, pivot: [0.5, 0.5], alpha: 0.07, additive: true })],
  ),
  layer('超远景3', 'layer-2-far-peaks', [cloud(1, 120, 332), cloud(2, 620, 300), flock]),
  layer('超远景2', 'layer-3-near-peaks', [skyLanterns]),
  layer('超远景', 'layer-4-hill', [road('超远景', 586, 10)]),
  layer('远景', 'layer-5-palace', [road('远景', 818, 20)]),
  layer('中景', 'layer-6-street', [road('中景', 1046, 28)]),
  layer('前景', 'layer-7-wall'),
  nameBoards('超远景2'),
  nameBoards('超远景'),
  nameBoards('远景'),
  nameBoards('中景'),
  nameBoards('前景'),
]);
